/*
 * Names the columns from which a row is read.
 */
#include "game/battle_screens/lobby/PVEItem.h"
#include "engine/scene/Description.h"

void PVEItem::describe(Description<PVEItem>& d) { FIELDS(d, id, name, spriteName, atlasName, starNum, descriptions); }
