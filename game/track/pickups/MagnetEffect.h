#pragma once
#include "game/track/pickups/DrawnPickup.h"

// On what always comes to the hero once he is so near.
class MagnetEffect : public DrawnPickup {
public:
    float distance = 100;
    static void describe(Description<MagnetEffect>& d);

protected:
    bool isDrawn(float ahead, PickupPull& by) const override;
};
