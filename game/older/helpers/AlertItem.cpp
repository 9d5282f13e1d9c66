#include "game/older/helpers/AlertItem.h"
#include "engine/scene/Description.h"

void AlertItem::describe(Description<AlertItem>& d) { d.plain(); }
