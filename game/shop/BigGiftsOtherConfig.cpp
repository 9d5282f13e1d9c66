#include "game/shop/BigGiftsOtherConfig.h"
#include "engine/scene/Description.h"

void BigGiftsOtherConfig::describe(Description<BigGiftsOtherConfig>& d) { d.field("type", &BigGiftsOtherConfig::type).field("Items", &BigGiftsOtherConfig::Items); }
