/*
 * Checks the screen of a level's gift and the list of rewards, above all that each reward reaches
 * the wallet exactly once. Gifts wins a level without opening a result screen, so the gift can
 * then be shown and left in different ways. PendingRewards holds what is owed but not yet taken,
 * and collecting it stands for a later start of the game. The subcases run a test again from the
 * beginning, each with a fresh fixture.
 */
#include "game/level_map/LevelRewardUI.h"
#include "game/core/G_DataType.h"
#include "game/core/PendingRewards.h"
#include "game/level_map/LevelOverRewardUI.h"
#include "tests/game/level_map/LevelScreensFixture.h"
#include <doctest/doctest.h>

namespace {
struct Gifts : LevelScreensFixture {
    int closed = 0;
    // toTake parts a gift that was won from one that is only looked at. The callback counts the
    // closings, which shows one that is called twice.
    void show(bool toTake, int id) {
        LevelRewardUI::Show(toTake, LevelId(id), level(id).levelGift, {}, [this] { ++closed; });
        pass(0.5);
    }
    // The gift is owed by finishing the level, not by showing the screen, so this comes before
    // show(true, id).
    void win(int id) {  // without a star
        ended(id, 0);
        GameDataManager::setVal(G_DataType::Tmp_Data1, -1);
        LevelResult::finish(level(id));
    }
};
}  // namespace

TEST_CASE_FIXTURE(Gifts, "a gift that is only looked at goes at a touch, at the back key or by itself") {
    show(false, 3);
    CHECK(text("labTitle") == "第3关过关奖励");
    CHECK(text("labMsg") == "好东西");
    // A touch anywhere is enough, it needs no button.
    input.pushDown(0, {10, 10});
    input.pushUp(0, {10, 10});
    pass(0.5);
    CHECK(closed == 1);
    show(false, 3);
    back();
    pass(0.5);
    CHECK(closed == 2);
    show(false, 3);
    // With the half second in show() this makes 4.5 seconds and the screen still stands; 2 more
    // and it has closed by itself.
    pass(4);
    CHECK(closed == 2);
    pass(2);
    CHECK(closed == 3);
    CHECK(top() == "");
    CHECK(wallet() == "0 0 0");
}

TEST_CASE_FIXTURE(Gifts, "a gift that was won is granted once, however the player leaves it") {
    win(3);
    show(true, 3);
    // Longer than a looked-at gift stays: one to be taken waits for the player.
    pass(6);
    SUBCASE("taken") { tap("btnCollect"); }
    SUBCASE("closed") { back(); }
    LevelRewardUI::instnce->OnCollect();  // a second finger while it goes
    pass(0.5);
    CHECK(closed == 1);
    CHECK(wallet() == "100 5 0");
    // Shown once more, the same gift must find nothing owed, neither at the tap nor among the
    // pending rewards.
    show(true, 3);
    tap("btnCollect");
    PendingRewards::collectAll();
    CHECK(wallet() == "100 5 0");
}

TEST_CASE_FIXTURE(Gifts, "the first weapon must be taken, and leads to its screen") {
    bool had = false;
    SUBCASE("new") {}
    // The assignment also gives the count, as true is 1.
    SUBCASE("bought before") { give(SWORD, had = true); }
    win(4);
    show(true, 4);
    CHECK(bool(panels.GetTopPanel()->below("btnClose")->active()) == had);
    if (!had) {
        // Without the sword the back key must do nothing, or the button below would be gone.
        back();
        pass(0.5);
    }
    tap("btnCollect");
    // Who had bought the sword before doesn't get a second one.
    CHECK(owned(SWORD) == 1);
    CHECK(game.went == (had ? "page 1 1100;" : "page 1 1100 guided;"));
}

TEST_CASE_FIXTURE(Gifts, "a gift leads only to a page that can show it") {
    give(ItemID::Coin, 1);
    const struct {
        const char* what;
        int page, drop;
        const char* went;
    } cases[] = {
        {"coins for a hero", ModelLevelImpl::HeroUpgradePage, 1, ""},
        {"a sword for a hero", ModelLevelImpl::HeroUpgradePage, 5, ""},
        {"coins for a weapon", ModelLevelImpl::WeaponPage, 1, ""},
        {"a sword", ModelLevelImpl::WeaponPage, 5, "page 1 1100 guided;"},
    };
    // The names differ, so each pass of the loop counts as a subcase of its own.
    for (const auto& c : cases)
        SUBCASE(c.what) {
            // Must be written before the level is won, as the gift is taken from this row. Drop 1
            // is 100 coins, which makes 1 + 100 = 101; drop 5 is the sword.
            table("GiftConfig", "GiftConfigTmp",
                  {textOf("<giftId>2</giftId><type>2</type><pageType>{}</pageType><rewardIds>{}</rewardIds>", c.page, c.drop)});
            win(4);
            show(true, 4);
            tap("btnCollect");
            CHECK(owned(ItemID::Coin) == (c.drop == 1 ? 101 : 1));
            CHECK(owned(SWORD) == (c.drop == 5));
            CHECK(game.went == c.went);
        }
}

TEST_CASE_FIXTURE(Gifts, "a list of rewards belongs to the player from the moment it shows") {
    const std::vector<DropItem> drops = {{1, ItemID::Coin, 100}, {2, ItemID::Diamond, 5}};
    // From here on the rewards are owed. Whichever way the list ends, the wallet must show them
    // once.
    LevelOverRewardUI::Show(drops, [this] { ++closed; }, RewardType::TypeYarrow, false);
    pass(0.6);
    CHECK(all("spLogo") == "shop_2 diamond ");
    SUBCASE("taken with two taps") {
        tap("btnCollect");
        LevelOverRewardUI::instnce->OnCollect();
        CHECK_FALSE(told("获得"));
        CHECK(closed == 1);
    }
    // The new list is empty, so what the wallet gains can only come from the one it pushes aside.
    SUBCASE("another list takes its place") { LevelOverRewardUI::Show({}, {}, RewardType::TypeCupReward, true); }
    SUBCASE("the game ends") {
        // A new object, as the next start of the game would make one; it must find what the list
        // had left owed.
        PendingRewards afterStart;
        PendingRewards::collectAll();
    }
    CHECK(wallet() == "100 5 0");
}
