#pragma once
#include "engine/scene/Component.h"

// Spins about its own upright axis, or the world's.
class Rotate1 : public Component {
public:
    float rotSpeed = 1;  // degrees a second
    bool isWorld = false;
    void fixedStep(float dt) override;
    static void describe(Description<Rotate1>& d);
};
