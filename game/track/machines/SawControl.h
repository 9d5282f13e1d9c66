#pragma once
#include "game/track/machines/RoadMachine.h"

// A blade that turns slowly about an axis of its own.
class SawControl : public RoadMachine {
public:
    bool actived = true;
    Vec3 axis{1, 0, 0};
    static void describe(Description<SawControl>& d);

protected:
    void work(float dt) override;
};
