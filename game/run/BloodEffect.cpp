#include "game/run/BloodEffect.h"
#include "engine/scene/Description.h"
#include "game/run/GameConfig.h"
#include "game/track/ObjectPool.h"

void BloodEffect::created() { maxDuration = GameConfig::particleTime(node()); }
void BloodEffect::animationStep(float dt) {
    if (curTime < maxDuration)
        curTime += dt;
    else
        ObjectPool::self->addObject(node());
}
void BloodEffect::describe(Description<BloodEffect>& d) { d.plain(); }
