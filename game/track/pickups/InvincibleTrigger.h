#pragma once
#include "game/track/pickups/ItemTrigger.h"

// A shield that lies on the road.
class InvincibleTrigger : public ItemTrigger {
public:
    InvincibleTrigger() { itemType = ITEM_PROTECT; }
    static void describe(Description<InvincibleTrigger>& d);
};
