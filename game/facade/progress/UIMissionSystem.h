#pragma once
#include "game/facade/progress/missionType.h"
#include <string_view>

// Tells the kind of a mission from the words in its row, and whether a hero has reached it.
struct UIMissionSystem {
    static missionType getCurrentMissionType(std::string_view text);
    static bool checkMissionState(int hero, int row);  // both from 0
};
