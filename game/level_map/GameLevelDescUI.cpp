#include "game/level_map/GameLevelDescUI.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/ui/UIManager.h"

// It has no page yet: the level starts at once.
void GameLevelDescUI::Show(LevelId levelId, int) {
    if (!LevelStart::begin(*ModelLevel_ReadDatas::Alldata->GetLittleLevelData(levelId)))
        return;
    UIManager::instance->HidePanel("Game_LevelPanel");
    ModelLevel_Interface::GameLevelDescPlay();
}
