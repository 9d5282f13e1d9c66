#include "game/run_screens/RunMission.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"

Row<LevelMission> missionOfRun() {
    const int level = GameDataManager::getVali(G_DataType::Game_Level);
    return level == ENDLESS ? nullptr : ModelLevel_ReadDatas::Alldata->firstMission(LevelStart::find(levelOf(level)));
}
