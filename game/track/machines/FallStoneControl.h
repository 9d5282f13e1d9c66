#pragma once
#include "engine/scene/Component.h"

// A stone that hangs above its parent and comes down on it when it is sent "Active". Hidden, it goes back up.
class FallStoneControl : public Component {
public:
    void Active();
    void enabled() override { initLoc = node().localPosition(); }
    void disabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<FallStoneControl>& d);

private:
    Vec3 initLoc;
    bool falls = false;
    float time = 0;  // seconds of its fall
};
