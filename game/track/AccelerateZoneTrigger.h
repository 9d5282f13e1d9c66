#pragma once
#include "engine/scene/Component.h"
#include "engine/sound/Sounds.h"

// A plate on the road that makes the hero faster for a while. It ignores a jumping, giant or rushing hero. It
// lies on the layer "Track". While he is fast he can't jump: behind it the road must be free.
class AccelerateZoneTrigger : public Component {
public:
    float maxSpeedMutiple = 1.8f;  // of his speed
    float accelerate = 6;          // how fast he gets there: half of it after a second
    float duration = 0.7f;         // at full speed
    SoundClip sound;
    void volumeEntered(Volume& other) override;
    void volumeLeft(Volume& other) override;  // he may change lanes again
    static void describe(Description<AccelerateZoneTrigger>& d);
};
