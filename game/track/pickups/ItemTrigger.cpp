#include "game/track/pickups/ItemTrigger.h"
#include "engine/scene/Description.h"
#include "game/track/pickups/ItemsFactory.h"

static constexpr float SECONDS = 3;

void ItemTrigger::taken() { ItemsFactory::factory->UseItem(itemType, SECONDS); }
void ItemTrigger::describe(Description<ItemTrigger>& d) { FIELDS(d, itemType); }
