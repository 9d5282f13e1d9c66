#include "game/boot/drive/LevelCommands.h"
#include "engine/app/Driver.h"
#include "engine/base/Fault.h"
#include "game/boot/ThreeLanes.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/RunChoice.h"
#include "game/facade/DataController.h"
#include "game/level_map/GameLevelDescUI.h"
#include "game/level_map/GameLevelOverUI.h"
#include "game/level_map/LevelRewardUI.h"

using Given = const Driver::Arguments&;

static const LittleLevelData& levelOf(Driver& driver, Given given) {
    if (ModelLevel_ReadDatas::Alldata->getLevelLength() == 0)
        driver.frames(1);  // the game's first frame reads them
    const Row<LittleLevelData> level = ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(int(given.number(0))));
    require(bool(level), "no level %s", given.text(0).c_str());
    ThreeLanes::skipStart();
    DataController::instance->CurSelectGameMode = GameMode::Adventure;
    return *level;
}

void addLevelCommands(Driver& driver) {
    driver.add("stars", "the player's stars from all levels",
               [](Given) { return Json::object().with("stars", ModelLevel_Interface::GetGameStars()); });
    driver.add("entry LEVEL", "opens the entry screen of a level", [&driver](Given given) {
        GameLevelDescUI::Show(LevelId(levelOf(driver, given).id));
        return Driver::ok();
    });
    driver.add("result LEVEL [MEASURE]", "opens the result of a level: won with that measure for its stars, or lost without one",
               [&driver](Given given) {
                   const int measure = int(given.number(1, -1));
                   RunChoice{RunChoice::MapLevel, LevelId(levelOf(driver, given).id)}.begin();
                   GameDataManager::setVal(G_DataType::Game_Result, int(measure >= 0));
                   GameDataManager::setVal(G_DataType::Tmp_Data1, measure);
                   ModelLevel_Interface::getInterface()->resetPrevData();
                   GameLevelOverUI::Show();
                   return Driver::ok();
               });
    driver.add("gift LEVEL", "opens the gift of a level", [&driver](Given given) {
        const LittleLevelData& level = levelOf(driver, given);
        LevelRewardUI::Show(level.LevelStatue() == LockState::Complete, LevelId(level.id), level.levelGift, {}, {});
        return Driver::ok(level.levelGift > 0);
    });
}
