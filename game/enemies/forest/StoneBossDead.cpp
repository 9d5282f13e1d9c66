#include "game/enemies/forest/StoneBossDead.h"
#include "engine/scene/Description.h"
#include "game/runner/ObjectPool.h"

static constexpr float LIFE = 5;

void StoneBossDead::animationStep(float dt) {
    if ((shownFor += dt) >= LIFE)
        ObjectPool::self->addObject(*node().parent());
}

void StoneBossDead::describe(Description<StoneBossDead>& d) { d.plain(); }
