#include "game/facade/UnsettledRun.h"
#include "engine/base/Allocations.h"
#include "engine/base/Clock.h"
#include "engine/data/Json.h"
#include "engine/data/Preferences.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PendingRewards.h"
#include "game/core/RunChoice.h"
#include "game/events/partner/HollinUI.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/run_screens/rules/BufferManager.h"
#include "game/sdk/RankManager.h"

using Data = GameDataManager;
static constexpr const char* KEY_WIN = "kept_win";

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
    fall(false);
}
void UnsettledRun::fall(bool fallen) {
    if (present())
        current().fallen = fallen;
}
void UnsettledRun::settle() {
    if (!isOpen())
        return;
    current().open = false;
    Preferences::current().remove(KEY_WIN);
}

void UnsettledRun::keepWin() {
    const RunChoice run = RunChoice::current();
    if (!isOpen() || (run.kind != RunChoice::HolidayBoss && !LevelStart::find(run)))  // the endless run has no goal, and the boss needs no record
        return;
    Allocations::noteUnsteady();  // also if the save turns out to hold the same already
    Json cells = Json::list(), found = Json::list();
    for (const int value : {run.gameLevel(), run.levelType(), LevelResult::Outcome::ofRun().measure})
        cells.add(value);
    for (const ItemStack& stack : findings())
        found.add(Json::object().with("item", stack.itemId).with("count", stack.count));
    NimUIInterface::gameInterface->CalcScore();
    const Json best = Json::object()
                          .with("day", Clock::now().day())
                          .with("distance", int(Data::getValf(G_DataType::Distance_Game)))
                          .with("score", Data::getVali(G_DataType::Score_Game));
    Preferences::current().setText(KEY_WIN, Json::object().with("cells", cells).with("found", found).with("best", best).write());
}

void UnsettledRun::atQuit() {
    if (!isOpen())
        return;
    if (Preferences::current().has(KEY_WIN))
        return keepWin();  // with what he has picked up since
    DataController::instance->SaveGameData();
    if (current().fallen)
        RankManager::recordRun();
}

// Not at the goal: the result uploads the score itself, and a run counts once. The ranks begin anew each day.
static void recordBest(const Json& best) {
    if (best["day"].integer() == Clock::now().day())
        RankManager::record(best["distance"].integer(), best["score"].integer());
}

// Books the win as its result screen would have, without the findings. The level's gift lies on the map then.
static Row<LittleLevelData> book(const Json& win) {
    recordBest(win["best"]);
    const Json& cells = win["cells"];
    const RunChoice run = RunChoice::fromCells(cells[0].integer(), cells[1].integer());
    if (run.kind == RunChoice::HolidayBoss) {
        PendingRewards::collect(NewYearActivityManager::current().settle(true, 0));
        return nullptr;
    }
    const Row<LittleLevelData> level = LevelStart::find(run);
    if (!level)
        return nullptr;
    LevelResult result = LevelResult::finish(*level, {.won = true, .measure = cells[2].integer()});
    result.addVipRewards(*level);
    PendingRewards::collect(result.pending);
    PendingRewards::collect(result.vipPending);
    if (result.stars > 0)
        HollinUI::bookKeptWin(run);
    return level;
}
static bool takeKeptWin(Json& win) {
    const bool kept = Json::read(Preferences::current().getText(KEY_WIN), win);
    Preferences::current().remove(KEY_WIN);
    return kept;
}

void UnsettledRun::bookWin() {
    if (Json win; isOpen() && takeKeptWin(win))
        book(win);
    NewYearActivityManager::current().settleKeptLoss();
}
void UnsettledRun::bookKeptWin() {
    Json win;
    if (!takeKeptWin(win))
        return NewYearActivityManager::current().settleKeptLoss();
    if (const Row<LittleLevelData> level = book(win))
        LevelResult::takeGift(*level);
    for (int i = 0; i < win["found"].size(); ++i)
        ItemManager::instance->AddItem(win["found"][i]["item"].integer(), win["found"][i]["count"].integer());
}
