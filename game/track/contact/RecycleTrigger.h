#pragma once
#include "game/track/pickups/Pickup.h"

// Bursts the object two levels above it in a big star, and returns it to the pool.
class RecycleTrigger : public Pickup {
public:
    static void describe(Description<RecycleTrigger>& d);

protected:
    void taken() override;
    void leave() override;
};
