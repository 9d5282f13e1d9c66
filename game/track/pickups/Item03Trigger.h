#pragma once
#include "game/track/pickups/Pickup.h"

// A pickup without an effect. It vanishes one frame after the hero has touched it.
class Item03Trigger : public Pickup {
public:
    static void describe(Description<Item03Trigger>& d);

protected:
    void taken() override {}
    void leave() override;

private:
    Routine vanish();
};
