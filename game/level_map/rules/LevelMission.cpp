#include "game/level_map/rules/LevelMission.h"
#include "engine/scene/Description.h"

void LevelMission::describe(Description<LevelMission>& d) {
    d.field("Mission_Index", &LevelMission::Mission_Index).field("Mission_type", &LevelMission::Mission_type)
        .field("Mission_Value", &LevelMission::Mission_Value).field("Mission_reward", &LevelMission::Mission_reward)
        .field("Mission_Desc", &LevelMission::Mission_Desc).field("Mission_Icon", &LevelMission::Mission_Icon);
}
