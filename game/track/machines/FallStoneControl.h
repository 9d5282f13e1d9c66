#pragma once
#include "game/track/machines/RoadMachine.h"

// A stone that hangs above its parent and comes down on it when it is sent "Active". Hidden, it goes back up.
class FallStoneControl : public RoadMachine {
public:
    void Active();
    void enabled() override { initLoc = node().localPosition(); }
    void disabled() override;
    static void describe(Description<FallStoneControl>& d);

protected:
    void work(float dt) override;

private:
    Vec3 initLoc;
    bool falls = false;
    float time = 0;  // seconds of its fall
};
