#include "game/runner/figure/IceManager.h"
#include "engine/scene/Description.h"

static constexpr float AFTER_HIT = 0.25f;  // of its speed

void IceManager::Hit() {
    iceFly->setActive(false);
    iceHit->setActive(true);
    PlayParticle(iceHit);
}

void IceManager::PlayParticle(Ref<Node> look) {
    StopParticle();
    particles = ParticleManager::GetParticleSystems(look);
    ParticleManager::Play(particles, false);
}

void IceManager::frameStep(float dt) {
    const bool hit = iceHit->active();
    if (curTime < lifeTime && !paused()) {
        curTime += dt;
        node().move(node().ahead() * (speed * dt * (hit ? AFTER_HIT : 1)));
    }
    if (hit ? IsParticlePlayOver() : curTime >= lifeTime)
        node().destroy();
}

void IceManager::describe(Description<IceManager>& d) { FIELDS(d, speed, lifeTime, iceFly, iceHit); }
