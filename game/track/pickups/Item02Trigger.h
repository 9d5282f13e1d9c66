#pragma once
#include "game/track/pickups/Pickup.h"

// A spark of energy.
class Item02Trigger : public Pickup {
public:
    static void describe(Description<Item02Trigger>& d);

protected:
    void taken() override;
};
