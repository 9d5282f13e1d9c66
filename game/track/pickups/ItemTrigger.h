#pragma once
#include "game/basics/ItemType.h"
#include "game/track/pickups/Pickup.h"

// A pickup that starts an item for three seconds: <ItemTrigger itemType="doubleCoin"/>.
class ItemTrigger : public Pickup {
public:
    ItemType itemType = ITEM_DOUBLECOIN;
    static void describe(Description<ItemTrigger>& d);

protected:
    void taken() override;
};
