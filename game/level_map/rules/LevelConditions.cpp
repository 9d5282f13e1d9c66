/*
 * Lists the fields of a star's condition for its Description.
 */
#include "game/level_map/rules/LevelConditions.h"
#include "engine/scene/Description.h"

void LevelConditions::describe(Description<LevelConditions>& d) { FIELDS(d, Condition_Index, Condition_type, Condition_Value, Condition_Desc); }
