#pragma once
#include "game/runner/items/DrawnPickup.h"

// On a pickup that flies to the hero once he is within `distance`, with or without a magnet.
class MagnetEffect : public DrawnPickup {
public:
    float distance = 100;
    static void describe(Description<MagnetEffect>& d);

protected:
    bool isDrawn(float ahead, PickupPull& by) const override;
};
