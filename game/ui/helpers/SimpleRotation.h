#pragma once
#include "engine/scene/Component.h"

// Spins its node about `rotationVector`. The angle follows the game's clock, so all copies turn in step.
class SimpleRotation : public Component {
public:
    float velocity = 0;  // degrees a second
    Vec3 rotationVector;
    bool mantainOriginalRotation = false;  // it keeps its authored tilt

    void created() override { originalRotation = node().localTurn(); }
    void frameStep(float) override;
    static void describe(Description<SimpleRotation>& d);

private:
    Turn originalRotation;
};
