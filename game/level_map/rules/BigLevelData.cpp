/*
 * Names the fields from which a chapter's row is filled.
 */
#include "game/level_map/rules/BigLevelData.h"
#include "engine/scene/Description.h"

void BigLevelData::describe(Description<BigLevelData>& d) { FIELDS(d, levelID, levelName, levelState, type); }
