#pragma once
#include "engine/scene/Component.h"

// A short effect on a screen, such as the light of an upgrade. Its node rests hidden. play() shows it from the start,
// with all particles and tweens below it, and it hides itself again after `duration` seconds of real time.
class Effect : public Component {
public:
    void play();
    void stop() { node().setActive(false); }

    void animationStep(float dt) override;
    static void describe(Description<Effect>& d);

private:
    float duration = 2, left = 0;
};
