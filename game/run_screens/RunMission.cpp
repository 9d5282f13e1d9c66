/*
 * Finds the level start that matches the current run choice and takes its first mission.
 */
#include "game/run_screens/RunMission.h"
#include "game/core/RunChoice.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"

Row<LevelMission> missionOfRun() { return ModelLevel_ReadDatas::Alldata->firstMission(LevelStart::find(RunChoice::current())); }
