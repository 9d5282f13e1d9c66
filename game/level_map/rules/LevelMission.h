#pragma once
#include "game/level_map/rules/EMissionType.h"
#include <string>
template <class T> class Description;

// The goal of a level as screens show it, from the table "MissionConfig". The run itself counts by the level's
// row in "gamelevel", which has the same goal.
struct LevelMission {
    int Mission_Index = 0;
    int Mission_type = 0;   // an EMissionType
    int Mission_Value = 0;  // so many of it
    int Mission_reward = 0;
    std::string Mission_Desc, Mission_Icon;
    EMissionType type() const { return EMissionType(Mission_type); }
    static void describe(Description<LevelMission>& d);
};
