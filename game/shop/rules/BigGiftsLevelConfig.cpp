#include "game/shop/rules/BigGiftsLevelConfig.h"
#include "engine/scene/Description.h"

void BigGiftsLevelConfig::describe(Description<BigGiftsLevelConfig>& d) { FIELDS(d, levelid, afterLevelItems); }
