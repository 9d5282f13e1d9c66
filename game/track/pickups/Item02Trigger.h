#pragma once
#include "game/track/pickups/Item03Trigger.h"

// A spark of energy.
class Item02Trigger : public Item03Trigger {
public:
    static void describe(Description<Item02Trigger>& d);

protected:
    void taken() override;
};
