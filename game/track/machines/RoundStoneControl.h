#pragma once
#include "game/track/machines/RoadMachine.h"

// A great stone that rocks from side to side, by the clock.
class RoundStoneControl : public RoadMachine {
public:
    bool actived = true;
    static void describe(Description<RoundStoneControl>& d);

protected:
    void work(float dt) override;
};
