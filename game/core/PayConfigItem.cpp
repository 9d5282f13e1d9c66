#include "game/core/PayConfigItem.h"
#include "engine/scene/Description.h"

void PayConfigItem::describe(Description<PayConfigItem>& d) {
    d.field("id", &PayConfigItem::id).field("desc", &PayConfigItem::desc).field("priceInCoin", &PayConfigItem::priceInCoin)
        .field("priceInDiamond", &PayConfigItem::priceInDiamond).field("priceInMoney", &PayConfigItem::priceInMoney)
        .field("buyInFragmentId", &PayConfigItem::buyInFragmentId).field("priceInFragment", &PayConfigItem::priceInFragment)
        .field("priceInLess", &PayConfigItem::priceInLess);
}
