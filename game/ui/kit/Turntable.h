#pragma once
#include "engine/scene/Component.h"

// Lets a finger turn a figure about its upright axis. It sits beside a TouchArea. The figure spins on for a moment
// when the finger lifts, and a little later it turns back to face the player.
class Turntable : public Component {
public:
    void reset();

    void disabled() override { reset(); }
    void interfaceStep(float dt) override;
    static void describe(Description<Turntable>& d);

private:
    void OnPress(bool down);
    void OnDrag(Vec2 by);
    void turnBy(float degrees);

    Ref<Node> figure;
    float angle = 0, speed = 0;  // degrees, degrees a second
    float idle = 0;              // seconds since the finger lifted
    bool held = false;
};
