#include "game/events/partner/HollinUI.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/PendingRewards.h"
#include "game/core/RunChoice.h"
#include "game/events/rules/HollinProgress.h"
#include "game/events/rules/Hollin_ReadDatas.h"
#include "game/level_map/LevelOverRewardUI.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/ConstType.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/pets/rules/PetManager.h"
#include "game/ui/Depth.h"
#include "tests/game/activities/ActivityFixture.h"
#include <algorithm>
#include <doctest/doctest.h>

namespace {
struct Partner : ActivityFixture {
    static constexpr int DUNGEON = 11;

    Partner() {
        Hollin_ReadDatas::changeChannelToHollin();
        ConstType::current().Last_Enter_Type = 1;
        RunChoice{RunChoice::EditionLevel, LevelId(1)}.begin();
    }
    HollinUI& arrive() {
        ModelLevel_Gamelevel::hide();
        ModelLevel_Gamelevel::open(Depth::Map);
        seconds(0.2);
        return *ModelLevel_Gamelevel::self->node().component<HollinUI>();
    }
    std::string goods() { return ItemManager::instance->GetItemDataString(); }
};
}  // namespace

TEST_CASE_FIXTURE(Partner, "the daily gift comes once a day, also when the game ends before it is collected") {
    const std::string before = goods();
    arrive().OnClickDailyReward();
    LevelOverRewardUI::close();
    PendingRewards::collectAll();
    CHECK(goods() != before);
    arrive().OnClickDailyReward();
    CHECK(told("今日的Hollin专版奖励已经领取过了"));
    CHECK_FALSE(part("daily").child("button")->active());
    goTo("2026-05-02");
    frames(2);
    CHECK(part("daily").child("button")->active());
}

TEST_CASE_FIXTURE(Partner, "the day's chain is rewarded at its last level, once") {
    for (int level = 1; level < DUNGEON - 1; ++level)
        HollinUI::gameOverSave(level);
    HollinUI::gameOverSave(DUNGEON);
    arrive();
    REQUIRE(top() == ModelLevel_Gamelevel::Name);

    HollinUI::gameOverSave(DUNGEON - 1);
    const std::string before = goods();
    arrive();
    seconds(1);
    tap("btnCollect");
    seconds(1);
    CHECK(goods() != before);

    HollinUI::gameOverSave(1);
    arrive();
    CHECK(top() == ModelLevel_Gamelevel::Name);
}

TEST_CASE_FIXTURE(Partner, "the dungeon's first win of a day is sure to bring an egg, and later ones now and then") {
    const auto eggs = [] {
        GameDataManager::setVal(G_DataType::Game_Result, 1);
        const auto rewards = LevelResult::finish(*Hollin_ReadDatas::self->exclusiveLevel(LevelId(DUNGEON))).rewards;
        return std::ranges::count(rewards, ItemID::Egg, &DropItem::Item_ID);
    };
    for (const char* day : {"2026-05-02", "2026-05-03"}) {
        goTo(day);
        CHECK(eggs() == 1);
        long found = 0;
        for (int win = 0; win < 50; ++win)
            found += eggs();
        CHECK(found > 0);
        CHECK(found < 25);
    }
}
// Every second new player once saw the partner's page, with level 1 and its story behind it.
TEST_CASE_FIXTURE(Partner, "a player without a star arrives on the map") {
    ConstType::current().Last_Enter_Type = -1;
    for (int visit = 0; visit < 8; ++visit) {
        arrive();
        CHECK_FALSE(part("hollinLevel").active());
    }
}
TEST_CASE_FIXTURE(Partner, "the free evolution comes once, and waits for a pet that can take it") {
    HollinUI& page = arrive();
    const auto levelAfterChain = [&] {
        page.checkShowEvlovePet();
        return ItemManager::instance->level(ItemID::Pet1);
    };
    levelAfterChain();
    give(ItemID::Pet1, 1);
    GameDataManager::setVal(G_DataType::Pet_ID, ItemID::Pet1);
    const int evolved = levelAfterChain();
    CHECK(evolved > 1);
    CHECK(levelAfterChain() == evolved);
}

TEST_CASE_FIXTURE(Partner, "the free evolution also comes when the game ends before the chain's reward is collected") {
    give(ItemID::Pet1, 1);
    GameDataManager::setVal(G_DataType::Pet_ID, ItemID::Pet1);
    for (int level = 1; level < DUNGEON; ++level)
        HollinUI::gameOverSave(level);
    Hollin_ReadDatas::current().pendingChainReward = 0;  // The next start hands out the items,
    goTo("2026-05-02");                                  // and may come on another day.
    arrive();
    CHECK(ItemManager::instance->level(ItemID::Pet1) > 1);
}

TEST_CASE_FIXTURE(Partner, "the chain wants a pet, and the dungeon an evolved weapon") {
    CHECK_FALSE(HollinUI::enterExclusive(1));
    CHECK_FALSE(HollinUI::enterExclusive(DUNGEON));
    GameDataManager::setVal(G_DataType::Weapon_Index, 2);
    CHECK(HollinUI::enterExclusive(DUNGEON));
    give(ItemID::Pet1, 1);
    PetManager::ActivatePet(PetId(ItemID::Pet1));
    CHECK(HollinUI::enterExclusive(1));

    HollinUI::enterGame(1);
    HollinUI::enterGame(DUNGEON);
    CHECK(HollinProgress::today(HollinProgress::DailyDungeons) == 1);

    // The edition's find is laid every few plays: a new day goes on counting, or a player of three plays a day never gets one.
    clock.pass(24 * 3600);
    HollinUI::enterGame(DUNGEON);
    CHECK(HollinProgress::today(HollinProgress::DailyDungeons) == 1);
    CHECK(HollinProgress::dungeonsEver() == 2);
}
