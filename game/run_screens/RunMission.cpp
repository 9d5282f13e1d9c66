#include "game/run_screens/RunMission.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/events/rules/Hollin_ReadDatas.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"

Row<LevelMission> missionOfRun() {
    const int level = GameDataManager::getVali(G_DataType::Game_Level);
    if (level == ENDLESS)
        return nullptr;
    const DatasClass& levels = *ModelLevel_ReadDatas::Alldata;
    const bool ofEdition = GameDataManager::getVali(G_DataType::Game_Level_Type) > 0;
    const Row<LittleLevelData> played =
        ofEdition ? Hollin_ReadDatas::self->exclusiveLevel(levelOf(level)) : levels.GetLittleLevelData(levelOf(level));
    return !played || played->unDoneMissionIds.empty() ? nullptr : levels.MissionList.row(played->unDoneMissionIds.front());
}
