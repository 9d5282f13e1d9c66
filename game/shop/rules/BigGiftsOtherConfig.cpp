#include "game/shop/rules/BigGiftsOtherConfig.h"
#include "engine/scene/Description.h"

void BigGiftsOtherConfig::describe(Description<BigGiftsOtherConfig>& d) { FIELDS(d, type, Items); }
