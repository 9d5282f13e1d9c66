#pragma once
#include "game/track/pickups/ThrownPickup.h"

// A coin that is a thing of its own: a small fruit, or what the fleeing boss loses. Those of roads and enemies: Coins.
class Item01Trigger : public ThrownPickup {
public:
    static void describe(Description<Item01Trigger>& d);

protected:
    void taken() override;
};
