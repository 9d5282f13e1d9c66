#pragma once
#include "engine/data/Table.h"
#include "game/level_map/rules/LevelMission.h"

// The mission of the current run; null in the endless run.
Row<LevelMission> missionOfRun();
