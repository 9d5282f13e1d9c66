#include "game/runner/figure/Bullet.h"
#include "engine/scene/Description.h"
#include "game/enemies/EnemyBase.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"

void Bullet::FindNearestEnemy() {
    enemy = nullptr;
    float nearest = 0;
    for (Node& node : GameControl::self->enemys->children()) {
        const Ref<EnemyBase> each = node.component<EnemyBase>();
        if (!each || !each->isInAction() || each->CheckEnemyDead() || each->CheckEnemyRecyle() || each->isBulletTarget || each->CheckRunStand())
            continue;
        if (const float ahead = GameConfig::GetEnemyDistance(nullptr, &node); ahead >= minDistance && (!enemy || ahead < nearest)) {
            enemy = each;
            nearest = ahead;
        }
    }
    if (enemy)
        enemy->isBulletTarget = true;
}

void Bullet::describe(Description<Bullet>& d) { FIELDS(d, minDistance); }
