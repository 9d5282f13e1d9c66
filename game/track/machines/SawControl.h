#pragma once
#include "engine/scene/Component.h"

// A blade that turns slowly about an axis of its own.
class SawControl : public Component {
public:
    bool actived = true;
    Vec3 axis{1, 0, 0};
    void fixedStep(float dt) override;
    static void describe(Description<SawControl>& d);
};
