#include "game/track/pickups/Item01Trigger.h"
#include "engine/scene/Description.h"
#include "game/runner/items/Coins.h"

void Item01Trigger::taken() { Coins::earn(amount); }
void Item01Trigger::describe(Description<Item01Trigger>& d) { d.plain(); }
