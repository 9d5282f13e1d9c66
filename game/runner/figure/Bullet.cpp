#include "game/runner/figure/Bullet.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"
#include "game/runner/GameControl.h"
#include "game/runner/fight/RoadEnemy.h"

void Bullet::FindNearestEnemy() {
    enemy = nullptr;
    float nearest = 0;
    for (Node& node : GameControl::self->enemys->children()) {
        const Ref<RoadEnemy> each = node.component<RoadEnemy>();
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
