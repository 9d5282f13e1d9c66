#pragma once
#include "game/track/pickups/Pickup.h"

// Pops the thing two levels above it in a big star, and gives that back to the pool.
class RecycleTrigger : public Pickup {
public:
    static void describe(Description<RecycleTrigger>& d);

protected:
    void taken() override;
    void leave() override;
};
