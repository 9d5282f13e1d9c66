#pragma once
#include "game/track/pickups/ThrownPickup.h"

// A coin that is a thing of its own: what the fleeing boss loses. Those of roads and enemies: Coins.
class Item01Trigger : public ThrownPickup {
public:
    int amount = 1;
    static void describe(Description<Item01Trigger>& d);

protected:
    void taken() override;
};
