#include "game/track/pickups/ItemTrigger.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/runner/items/ItemsFactory.h"

static constexpr float SECONDS = 3;

void ItemTrigger::taken() {
    ItemsFactory::factory->UseItem(itemType, SECONDS);
    logDetail("{}", node().name);
}
void ItemTrigger::describe(Description<ItemTrigger>& d) { FIELDS(d, itemType); }
