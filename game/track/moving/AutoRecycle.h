#pragma once
#include "engine/scene/Component.h"

// Gives its thing back to the pool when the hero has left it behind, without waiting for the piece of road.
class AutoRecycle : public Component {
public:
    float distance = -60;  // ahead of him
    void frameStep(float dt) override;
    static void describe(Description<AutoRecycle>& d);
};
