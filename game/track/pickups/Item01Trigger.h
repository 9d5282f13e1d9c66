#pragma once
#include "game/runner/items/ThrownPickup.h"

// A coin with a node of its own: a small fruit, or what the fleeing boss loses. The coins of roads and enemies are in Coins.
class Item01Trigger : public ThrownPickup {
public:
    static void describe(Description<Item01Trigger>& d);

protected:
    void taken() override;
};
