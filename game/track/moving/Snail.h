#pragma once
#include "engine/sound/Sounds.h"
#include "game/track/FromRecord.h"

class ClipPlayer;

// Creeps across the road once the hero is near. It never hurts: whoever touches it kicks it away. On the layer "Track".
class Snail : public FromRecord {
public:
    float flySpeed = 420;  // more than any hero runs
    float upAngle = 20;    // degrees
    std::string standName = "stand", kickFlyName = "kick";
    Ref<ClipPlayer> ani;
    SoundClip sound;
    float speed = 0, distance = 0;  // to its right; of the hero, when it sets out. From the road's record

    void KickFly();
    void fit(const ObstructData& record) override;
    void enabled() override;
    void fixedStep(float dt) override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<Snail>& d);

private:
    bool isFlyOut = false, isMoveState = false;
    float flyTime = 0;  // seconds left
    Vec3 m_flyDirection;
};
