#include "game/enemies/spawned/SnowSentry.h"
#include "engine/scene/Description.h"
#include "game/enemies/spawned/Enemy.h"
#include "game/enemies/spawned/EnemyManager.h"
#include "game/enemies/spawned/SlideEnemy.h"
#include "game/runner/GameControl.h"
#include "game/runner/Hero.h"
#include "game/runner/figure/ModelControl.h"

void SnowSentry::enabled() { figure->swapBack(); }

void SnowSentry::OnSwipe(bool, Point) {
    if (!figure->node().active())
        return;
    Hero::self->attack();
    Hero::self->modelControl->HitSound();
    figure->swapForDead();
    const auto freeze = [this](Enemy& enemy) {
        const bool stands = enemy.manager && !enemy.manager->CheckDead() && !enemy.manager->isFlyNormal && !enemy.manager->IsFlyHurt();
        if (stands && enemy.relive->active() && length(enemy.node().worldPosition() - node().worldPosition()) <= reach)
            enemy.manager->SetForzenEffect(frostTime);
    };
    GameControl::self->items->eachBelow<Enemy>(freeze, false);
}

void SnowSentry::describe(Description<SnowSentry>& d) { FIELDS(d, figure, reach, frostTime); }
