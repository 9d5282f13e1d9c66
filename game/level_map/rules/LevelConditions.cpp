#include "game/level_map/rules/LevelConditions.h"
#include "engine/scene/Description.h"

void LevelConditions::describe(Description<LevelConditions>& d) {
    d.field("Condition_Index", &LevelConditions::Condition_Index).field("Condition_type", &LevelConditions::Condition_type)
        .field("Condition_Value", &LevelConditions::Condition_Value).field("Condition_Desc", &LevelConditions::Condition_Desc);
}
