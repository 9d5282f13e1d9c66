#pragma once
#include "engine/scene/Component.h"

// A layer of fog that drifts down over the map, and comes again from above.
class FogEffect : public Component {
public:
    float distancePercent = 50;  // units a second
    void Enable();               // remembers the column in which it drifts
    void enabled() override { Enable(); }
    void frameStep(float dt) override;
    static void describe(Description<FogEffect>& d);

private:
    float x = 0, z = 0;
};
