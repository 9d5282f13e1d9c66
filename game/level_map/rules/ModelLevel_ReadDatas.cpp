#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"

ModelLevel_ReadDatas::ModelLevel_ReadDatas() { GameEventDispatcher::addListener(this, &ModelLevel_ReadDatas::OnItemAddEvent); }
ModelLevel_ReadDatas::~ModelLevel_ReadDatas() { GameEventDispatcher::removeListener(this, &ModelLevel_ReadDatas::OnItemAddEvent); }
void ModelLevel_ReadDatas::Initialize() { current().data.Initialize(); }

void ModelLevel_ReadDatas::OnItemAddEvent(ItemCountChangeEvent& event) {
    if (event.itemId != ItemID::GameLevel)
        return;
    if (PlayerUtils::GetInt(IGNORE_NEXT_COUNT) == 1)
        return PlayerUtils::Save(IGNORE_NEXT_COUNT, 0);
    SaveLevelUnlockTo(LevelId(ItemManager::instance->count(ItemID::GameLevel)));
}
void ModelLevel_ReadDatas::SaveLevelUnlockTo(LevelId last) {
    for (const LittleLevelData* level : Alldata->littleDatas())
        if (level->id >= 1 && level->id <= last.value && level->LevelStatue() < LockState::Open)
            level->SaveState(LockState::Open, false);
    GameEventDispatcher::dispatcherEvent(GameLevelDataLoadEndEvent());
}
