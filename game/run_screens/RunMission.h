#pragma once
#include "engine/data/Table.h"
#include "game/level_map/rules/LevelMission.h"

// What the run that goes on asks of the player. None in the endless run.
Row<LevelMission> missionOfRun();
