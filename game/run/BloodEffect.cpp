#include "game/run/BloodEffect.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "game/track/ObjectPool.h"

void BloodEffect::created() {
    node().eachBelow<Particles>([this](Particles& particles) { maxDuration = max(maxDuration, particles.duration); });
}
void BloodEffect::frameStep(float dt) {
    if (curTime < maxDuration)
        curTime += dt;
    else
        ObjectPool::self->addObject(node());
}
void BloodEffect::describe(Description<BloodEffect>& d) { d.plain(); }
