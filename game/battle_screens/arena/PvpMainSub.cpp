/*
 * Gives the page of rules its description, which names no children, fields or messages.
 */
#include "game/battle_screens/arena/PvpMainSub.h"
#include "engine/scene/Description.h"

void PvpMainSub::describe(Description<PvpMainSub>& d) { d.plain(); }
