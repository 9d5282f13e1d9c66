#pragma once
#include "game/track/pickups/ItemType.h"
#include "game/track/pickups/Pickup.h"

// Something that works for three seconds: <ItemTrigger itemType="doubleCoin"/>.
class ItemTrigger : public Pickup {
public:
    ItemType itemType = ITEM_DOUBLECOIN;
    static void describe(Description<ItemTrigger>& d);

protected:
    void taken() override;
};
