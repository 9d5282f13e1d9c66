#include "game/ui/helpers/ParticleFixScale.h"
#include "engine/base/Logging.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"

void ParticleFixScale::frameStep(float) {
    if (FollowScale->localScale() == lastScale)
        return;
    lastScale = FollowScale->localScale();
    const float rate = lastScale.x / oriScaleValue;
    Particles& particles = *node().component<Particles>();
    particles.size = particles.size * rate;
    particles.life = particles.life * rate;
    logDetail("rate:{}", rate);
}

void ParticleFixScale::describe(Description<ParticleFixScale>& d) { FIELDS(d, oriScaleValue, FollowScale); }
