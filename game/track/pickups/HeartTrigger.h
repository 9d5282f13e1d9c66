#pragma once
#include "game/track/pickups/Pickup.h"

// Gives the hero hit points back, by the healing effect that he carries along (PlayerBloodManager).
class HeartTrigger : public Pickup {
public:
    static void describe(Description<HeartTrigger>& d);

protected:
    void taken() override;
};
