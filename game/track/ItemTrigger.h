#pragma once
#include "game/track/ItemType.h"
#include "game/track/Pickup.h"

// Something that works for three seconds: <ItemTrigger itemType="doubleCoin"/>.
class ItemTrigger : public Pickup {
public:
    ItemType itemType = ITEM_DOUBLECOIN;
    static void describe(Description<ItemTrigger>& d);
protected:
    void taken() override;
};
