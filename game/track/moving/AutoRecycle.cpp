#include "game/track/moving/AutoRecycle.h"
#include "engine/scene/Description.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"

void AutoRecycle::frameStep(float) {
    if (Hero::self && node().worldPosition().z - Hero::self->node().worldPosition().z < distance)
        ObjectPool::self->addObject(node());
}
void AutoRecycle::describe(Description<AutoRecycle>& d) { FIELDS(d, distance); }
