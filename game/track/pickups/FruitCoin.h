#pragma once
#include "game/runner/items/DrawnPickup.h"

// On a fruit among coins: the rush draws it as it draws them, and the magnet if it may.
class FruitCoin : public DrawnPickup {
public:
    SideFloatValue magnetRange{-10, 120};
    bool ignoreMagnet = false;
    static void describe(Description<FruitCoin>& d);

protected:
    bool isDrawn(float ahead, PickupPull& by) const override;
};
