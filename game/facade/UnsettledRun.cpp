#include "game/facade/UnsettledRun.h"
#include "engine/base/Allocations.h"
#include "engine/data/Json.h"
#include "engine/data/Preferences.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PendingRewards.h"
#include "game/events/partner/HollinUI.h"
#include "game/facade/DataController.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/run_screens/rules/BufferManager.h"

using Data = GameDataManager;
static constexpr const char* KEY_WIN = "kept_win";
static constexpr G_DataType CELLS_OF_WIN[] = {G_DataType::Game_Level, G_DataType::Game_Level_Type, G_DataType::Tmp_Data1};

static Row<LittleLevelData> playedLevel() { return LevelStart::find(levelOf(Data::getVali(G_DataType::Game_Level))); }

std::vector<ItemStack> UnsettledRun::findings() {
    std::vector<ItemStack> found{{ItemID::Coin, BufferManager::CalcCoin(Data::getVali(G_DataType::Coin_Collection))}};
    int fragment = ItemID::FragmentStart;
    for (const G_Data& kind : Data::getData(G_DataType::Collect_Fragment).list)
        found.push_back({fragment++, kind.iVal});
    std::erase_if(found, [](const ItemStack& stack) { return stack.count < 1; });
    return found;
}

void UnsettledRun::begin() {
    if (present())
        current().open = true;
}
void UnsettledRun::settle() {
    if (!isOpen())
        return;
    current().open = false;
    Preferences::current().remove(KEY_WIN);
}

// The endless run and the holiday boss have no stars to keep.
bool UnsettledRun::isWinnable() {
    const int level = Data::getVali(G_DataType::Game_Level);
    return level != ENDLESS && level != HOLIDAY_BOSS && playedLevel();
}

void UnsettledRun::keepWin() {
    if (!isOpen() || !isWinnable())
        return;
    Allocations::noteUnsteady();  // also if the save turns out to hold the same already
    Json cells = Json::list(), found = Json::list();
    for (const G_DataType cell : CELLS_OF_WIN)
        cells.add(Data::getVali(cell));
    for (const ItemStack& stack : findings())
        found.add(Json::object().with("item", stack.itemId).with("count", stack.count));
    Preferences::current().setText(KEY_WIN, Json::object().with("cells", cells).with("found", found).write());
}

void UnsettledRun::atQuit(bool won) {
    if (!isOpen())
        return;
    if (won && isWinnable())
        keepWin();
    else
        DataController::instance->SaveGameData();
}

// Books the win as its result screen would have, from the cells as the run left them.
static void book(const Json& cells) {
    std::vector<int> before;
    for (const G_DataType cell : CELLS_OF_WIN) {
        before.push_back(Data::getVali(cell));
        Data::setVal(cell, cells[int(before.size()) - 1].integer());
    }
    Data::setVal(G_DataType::Game_Result, 1);
    if (const Row<LittleLevelData> level = playedLevel()) {
        LevelResult result = LevelResult::finish(*level);
        result.addVipRewards(*level);
        PendingRewards::collect(result.pending);
        PendingRewards::collect(result.vipPending);
        LevelResult::takeGift(*level);
        if (result.stars > 0)
            HollinUI::bookKeptWin(level->id);
    }
    for (std::size_t i = 0; i < before.size(); ++i)
        Data::setVal(CELLS_OF_WIN[i], before[i]);
}

void UnsettledRun::bookKeptWin() {
    Json win;
    if (!Json::read(Preferences::current().getText(KEY_WIN), win))
        return;
    Preferences::current().remove(KEY_WIN);
    book(win["cells"]);
    for (int i = 0; i < win["found"].size(); ++i)
        ItemManager::instance->AddItem(win["found"][i]["item"].integer(), win["found"][i]["count"].integer());
}
