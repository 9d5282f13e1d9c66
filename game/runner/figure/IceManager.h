#pragma once
#include "game/basics/ParticleManager.h"
#include "game/runner/skills/SkillObject.h"

// A shot of ice, as FarAttack makes one: it flies ahead and destroys itself when its time is up, or, once it
// has hit, when the splinters have fallen.
class IceManager : public SkillObject {
public:
    float speed = 5, lifeTime = 1;
    Ref<Node> iceFly, iceHit;  // its looks; the second is hidden at first

    void Hit();
    void PlayParticle(Ref<Node> look);  // in place of the particles it played before
    void StopParticle() { ParticleManager::Stop(particles); }
    bool IsParticlePlayOver() const { return ParticleManager::PlayOver(particles); }
    void frameStep(float dt) override;
    static void describe(Description<IceManager>& d);

private:
    float curTime = 0;
    ParticleManager::List particles;
};
