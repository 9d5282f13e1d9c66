#include "game/track/pickups/Item04Trigger.h"
#include "engine/scene/Description.h"
#include "game/runner/items/ItemsFactory.h"

static constexpr float SECONDS = 3;

void Item04Trigger::volumeEntered(Volume&) { ItemsFactory::factory->UseItem(ITEM_PROTECT, SECONDS); }
void Item04Trigger::describe(Description<Item04Trigger>& d) { d.plain(); }
