#pragma once
#include "game/track/machines/RoadMachine.h"

// A slab that slides 35 of its parent's units to its right and back, again and again from the moment it is shown.
class StoneDoorControl : public RoadMachine {
public:
    void enabled() override;
    static void describe(Description<StoneDoorControl>& d);

protected:
    void work(float dt) override;

private:
    float startTime = 0;  // seconds since it was shown
};
