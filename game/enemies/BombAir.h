#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

// A bomb that a bomber drops onto a lane. It lies there until the hero is close, then it blows up. Its
// volume is a BombAirTrigger's.
class BombAir : public Component {
public:
    float moveSpeed = 60;  // along the road while it falls
    float totalTime = 1;   // of its fall
    float bombDis = 20;    // so near the hero has to come
    Ref<Node> model, trigger, deadEffect;
    Ref<Node> mark;  // on the road where it will land
    SoundClip deadSound;

    void OnCreate(float height, int roadIndex);
    void SetBombDead();                            // once
    void SetLostEffect() { isLostEffect = true; }  // it hurts nobody any more
    bool IsLostEffect() const { return isLostEffect; }
    void frameStep(float dt) override;
    static void describe(Description<BombAir>& d);

private:
    void fall(float dt);
    int roadIndex = 1;
    float fallHeight = 0, gravity = 0, startSpeed = 0, curTime = 0, deadTime = 0;
    bool isDead = false, isLostEffect = false;
};
