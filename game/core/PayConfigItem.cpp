/*
 * Makes a price row's fields known to Description under their own names.
 */
#include "game/core/PayConfigItem.h"
#include "engine/scene/Description.h"

void PayConfigItem::describe(Description<PayConfigItem>& d) {
    FIELDS(d, id, desc, priceInCoin, priceInDiamond, priceInMoney, buyInFragmentId, priceInFragment, priceInLess);
}
