#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"
#include "game/basics/SideValue.h"

class AudioSource;
class ClipPlayer;

// An obstacle that comes running along the road, once the hero is near. What it does to him is the business of a trigger
// beside it. Left behind, or when he is set back, it returns to the pool.
class ObstructActive : public Component {
public:
    float moveSpeed = 50;        // units a second, the way it faces
    float moveDistance = -1;     // so far at most; −1: without end
    float activeDistance = 260;  // of the hero
    std::string runName = "run";
    Ref<ClipPlayer> ani;                    // on its node, unless the template says otherwise
    Ref<Node> frontCollider, backCollider;  // shown when it faces the hero, or runs his way; may be null
    SideFloatValue soundRange;              // somewhere in it he begins to hear it
    SoundClip clip;
    Ref<AudioSource> voice;  // may be null

    void created() override;
    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<ObstructActive>& d);

private:
    void rest(bool rests);  // It neither turns nor rumbles where it stands.
    void sound(float distance);
    Point initPosition;
    float soundDis = 0;
    bool isActive = false, isPlaySound = false;
};
