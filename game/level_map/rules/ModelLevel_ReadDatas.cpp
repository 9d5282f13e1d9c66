/*
 * Loads the level tables and opens levels. A change in the count of the item GameLevel opens the
 * levels up to that count and reads the tables again. RefreshCurLevelState moves a single level
 * on, by the win before it and the stars.
 */
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/level_map/rules/LevelCheck.h"

ModelLevel_ReadDatas::ModelLevel_ReadDatas() { GameEventDispatcher::addListener(this, &ModelLevel_ReadDatas::OnItemAddEvent); }
ModelLevel_ReadDatas::~ModelLevel_ReadDatas() { GameEventDispatcher::removeListener(this, &ModelLevel_ReadDatas::OnItemAddEvent); }
void ModelLevel_ReadDatas::Initialize() {
    readAllDatas();
    current().onlyLittleLevel = !Alldata->HasBigLevel();
}
void ModelLevel_ReadDatas::readAllDatas() {
    DatasClass& data = current().data;
    data.Clear();
    data.LoadGiftConfig();
    data.readBigLevels();
    checkLevels(data);
}

void ModelLevel_ReadDatas::OnItemAddEvent(ItemCountChangeEvent& event) {
    if (event.itemId != ItemID::GameLevel)
        return;
    // The mark from SaveState covers one change only, so it is cleared at once.
    if (PlayerUtils::GetInt(IGNORE_NEXT_COUNT) == 1)
        return PlayerUtils::Save(IGNORE_NEXT_COUNT, 0);
    // Levels up to a count of N have id − 1 < N, so SaveState adds no further item and this
    // doesn't run in a circle.
    SaveLevelUnlockTo(LevelId(ItemManager::instance->count(ItemID::GameLevel)));
}
static void openLevels(int first, int last) {
    for (const LittleLevelData* level : ModelLevel_ReadDatas::Alldata->littleDatas())
        if (level->id >= first && level->id <= last && level->LevelStatue() < LockState::Open)
            level->SaveState(LockState::Open, false);
    // Clears the data, so it must wait until the loop is done.
    ModelLevel_ReadDatas::readAllDatas();
}
void ModelLevel_ReadDatas::SaveLevelUnlockTo(LevelId last) { openLevels(1, last.value); }
void ModelLevel_ReadDatas::SaveLevelUnlockBy(int level) {
    // Read before levels are opened, since SaveState can raise the count.
    const int counted = ModelLevel_Interface::getCurComplevelId();
    openLevels(counted + 1, counted + level - 1);
}

// Both steps can happen in one call: after a win on the level before, Close becomes Lock, and with
// 12 stars for a condition of 12 then Open; 11 stars leave it at Lock.
void ModelLevel_ReadDatas::RefreshCurLevelState(int levelIndex, const std::vector<const LittleLevelData*>& levels) {
    const LittleLevelData& level = *levels.at(std::size_t(levelIndex));
    if (level.LevelStatue() == LockState::Close) {
        if (levelIndex == 0)
            level.SaveState(LockState::Open);
        else if (levels[std::size_t(levelIndex - 1)]->LevelStatue() == LockState::Complete)
            level.SaveState(LockState::Lock);
    }
    if (level.LevelStatue() == LockState::Lock && ModelLevel_Interface::GetGameStars() >= level.levelOpenCondition)
        level.SaveState(LockState::Open);
}
