#include "game/enemies/spawned/SlideEnemy.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"

void SlideEnemy::swapForDead() {
    enemyDead = Templates::current().copy(deadTemplate, *node().parent());
    enemyDead->setWorldPosition(node().worldPosition());
    enemyDead->setWorldTurn(node().worldTurn());
    enemyDead->setLocalScale(node().localScale());
    node().setActive(false);
}

void SlideEnemy::swapBack() {
    if (enemyDead)
        enemyDead->destroy();
    node().setActive(true);
}

void SlideEnemy::describe(Description<SlideEnemy>& d) { FIELDS(d, deadTemplate); }
