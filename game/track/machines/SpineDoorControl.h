#pragma once
#include "game/track/machines/RoadMachine.h"

// A door of spikes that travels from side to side, by the clock: 50 of its parent's units each way.
class SpineDoorControl : public RoadMachine {
public:
    static void describe(Description<SpineDoorControl>& d);

protected:
    void work(float dt) override;
};
