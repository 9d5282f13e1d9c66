#include "game/track/pickups/MagnetTrigger.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/runner/items/ItemsFactory.h"

bool MagnetTrigger::isFor(const Node& collider) const { return collider.tag == Constants::TAG_PLAYERCOLLIDER; }
void MagnetTrigger::taken() { ItemsFactory::factory->UseItem(ITEM_MAGNET, time); }
void MagnetTrigger::describe(Description<MagnetTrigger>& d) { FIELDS(d, time); }
