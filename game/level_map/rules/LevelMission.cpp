/*
 * Lists the fields of a mission for its Description.
 */
#include "game/level_map/rules/LevelMission.h"
#include "engine/scene/Description.h"

void LevelMission::describe(Description<LevelMission>& d) {
    FIELDS(d, Mission_Index, Mission_type, Mission_Value, Mission_reward, Mission_Desc, Mission_Icon);
}
