#include "game/runner/fight/BloodEffect.h"
#include "engine/scene/Description.h"
#include "game/runner/GameConfig.h"
#include "game/runner/ObjectPool.h"

void BloodEffect::created() { maxDuration = GameConfig::particleTime(node()); }
void BloodEffect::animationStep(float dt) {
    if (curTime < maxDuration)
        curTime += dt;
    else
        ObjectPool::self->addObject(node());
}
void BloodEffect::describe(Description<BloodEffect>& d) { d.plain(); }
