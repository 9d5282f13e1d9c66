#pragma once
#include "game/track/machines/RoadMachine.h"

// Spikes that rise from the ground and sink again, by the clock: all of them together.
class SpineTrapControl : public RoadMachine {
public:
    static void describe(Description<SpineTrapControl>& d);

protected:
    void work(float dt) override;
};
