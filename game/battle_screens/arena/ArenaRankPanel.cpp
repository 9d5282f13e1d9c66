/*
 * Gives the ranking page its description, which names no children, fields or messages.
 */
#include "game/battle_screens/arena/ArenaRankPanel.h"
#include "engine/scene/Description.h"

void ArenaRankPanel::describe(Description<ArenaRankPanel>& d) { d.plain(); }
