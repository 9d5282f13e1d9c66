/*
 * Plays level runs without a screen and checks the rules around them: what a start costs, what a
 * finish pays and which upgrade a hint names. A run is reduced to two values in GameDataManager,
 * the result and the measure, after which LevelResult::finish does the bookkeeping. Star rewards
 * are first noted as pending and reach the player's items when PendingRewards collects them, while
 * a level's gift has its own call, takeGift. The tests then read the level's record, the star
 * total and the item counts.
 */
#include "game/core/G_DataType.h"
#include "game/core/PendingRewards.h"
#include "game/level_map/rules/LevelEnergy.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/level_map/rules/LevelStart.h"
#include "tests/game/level_map/LevelMapFixture.h"
#include <doctest/doctest.h>

namespace {
struct Runs : LevelMapFixture {
    LevelResult run(int id, bool won, int measure) {
        // finish is handed nothing but the level, so result and measure must be in place before
        // the call.
        GameDataManager::setVal(G_DataType::Game_Result, int(won));
        GameDataManager::setVal(G_DataType::Tmp_Data1, measure);
        return LevelResult::finish(level(id));
    }
};
}  // namespace

TEST_CASE_FIXTURE(Runs, "a start costs energy and tells the run its goal") {
    // A start costs 5, so 9 leaves 4, too little for level 4. The run is told 2 for level 3, as
    // Game_Level counts from 0.
    give(ItemID::Physical, 9);
    CHECK(LevelStart::begin(level(3)));
    CHECK(owned(ItemID::Physical) == 4);
    CHECK(GameDataManager::getVali(G_DataType::Game_Level) == 2);
    CHECK(GameDataManager::getVali(G_DataType::Task_Total) == 60);
    // A refused start must change nothing, hence the same two numbers are checked again after it.
    CHECK(!LevelStart::begin(level(4)));
    CHECK(owned(ItemID::Physical) == 4);
    CHECK(GameDataManager::getVali(G_DataType::Game_Level) == 2);
    LevelEnergy::saveEndless();
    // With endless energy saved, the start that was just refused goes through on 4 points and
    // takes none of them.
    CHECK(LevelStart::begin(level(4)));
    CHECK(owned(ItemID::Physical) == 4);
}

TEST_CASE_FIXTURE(Runs, "only stars above the best ever count, and each brings its reward once") {
    LevelResult result = run(1, true, 20);
    CHECK(result.stars == 2);
    CHECK(result.starsGained == 2);
    CHECK(result.openedNext);
    CHECK(states() == "WOCCCCCC");
    REQUIRE(result.rewards.size() == 2);  // the coins of both stars are listed together
    CHECK(result.rewards[0].Item_num == 200);
    CHECK(owned(ItemID::Coin) == 0);
    PendingRewards::collect(result.pending);
    CHECK(owned(ItemID::Coin) == 200);
    CHECK(owned(ItemID::Diamond) == 5);

    // The best so far was 2 stars, so this win adds one star and one reward. The weaker win after
    // it earns 1 star but has nothing to collect, and the level keeps its 3. It still counts as
    // the third challenge.
    result = run(1, true, 30);
    CHECK(result.starsGained == 1);
    CHECK(!result.openedNext);
    CHECK(result.rewards.size() == 1);
    result = run(1, true, 5);
    CHECK(result.stars == 1);
    CHECK(result.pending == 0);
    CHECK(level(1).Star() == 3);
    CHECK(ModelLevel_Interface::GetGameStars() == 3);
    CHECK(level(1).ChallengeTimes() == 3);
}
TEST_CASE_FIXTURE(Runs, "what stars brought is not lost when the game ends before the player takes it") {
    run(1, true, 10);
    frame();
    // A new PendingRewards plays the next start of the game. Nobody called collect for the run, so
    // the 100 coins of its one star have to come from what was kept.
    PendingRewards afterStart;
    PendingRewards::collectAll();
    CHECK(owned(ItemID::Coin) == 100);
}
TEST_CASE_FIXTURE(Runs, "a level's gift belongs to who wins it first, taken or not") {
    // The gift names drop 1 twice, which makes 200 coins. The totals below, 200 and later 400,
    // hold nothing but the gifts of two levels, so a win with measure −1 adds no star coins here.
    table("GiftConfig", "GiftConfigTmp", {"<giftId>1</giftId><type>1</type><rewardIds>1,1</rewardIds>"});
    levels({row(1) + "<levelGift>1</levelGift>", row(2) + "<levelGift>1</levelGift>"});
    CHECK(!LevelResult::takeGift(level(1)));
    // In the second round the level is won again, yet takeGift refuses and the coins stay at 200.
    for (int time = 0; time < 2; ++time) {
        run(1, true, -1);
        CHECK(LevelResult::takeGift(level(1)) == (time == 0));
        CHECK(!LevelResult::takeGift(level(1)));
        CHECK(owned(ItemID::Coin) == 200);
    }
    run(2, true, -1);  // the game ends before he sees it
    PendingRewards afterStart;
    PendingRewards::collectAll();
    CHECK(owned(ItemID::Coin) == 400);
}
TEST_CASE_FIXTURE(Runs, "where a weapon is sold, the level is named that will bring it, until the player has it") {
    constexpr int SWORD = 1100;
    table("DropConfig", "DropItem", {"<Item_Index>9</Item_Index><Item_ID>1100</Item_ID><Item_num>1</Item_num>"});
    table("GiftConfig", "GiftConfigTmp", {"<giftId>1</giftId><type>2</type><rewardIds>9</rewardIds>"});
    levels({row(1), row(2) + "<levelGift>1</levelGift>", row(3)});
    // The promise is found backwards: weapon 1100 is in drop 9, drop 9 in gift 1, and gift 1
    // belongs to level 2. Weapon 1101 is in no drop, so its text is empty.
    CHECK(LevelResult::promiseOf(SWORD) == "通过第2关，就能免费得到！");
    CHECK(LevelResult::promiseOf(SWORD + 1) == "");
    run(2, true, 30);
    // Position 0 means that the text begins so. Once the level is won but its gift still waits,
    // the wording changes from winning the level to taking the gift.
    CHECK(LevelResult::promiseOf(SWORD).find("第2关的礼物里就有") == 0);
    LevelResult::takeGift(level(2));
    CHECK(owned(SWORD) == 1);
    CHECK(LevelResult::promiseOf(SWORD) == "");
}
TEST_CASE_FIXTURE(Runs, "a lost run counts as a try, and nothing else") {
    // The measure would be worth three stars in a win, so the zeros below come from the loss
    // alone.
    const LevelResult result = run(1, false, 30);
    CHECK(!result.won);
    CHECK(result.stars == 0);
    CHECK(level(1).FailedTimes() == 1);
    CHECK(states() == "OCCCCCCC");
    CHECK(ModelLevel_Interface::GetGameStars() == 0);
}
TEST_CASE_FIXTURE(Runs, "a level without a place on the map can be won for its prizes again and again") {
    CHECK(LevelStart::refresh(level(-2)) == LockState::Open);
    for (int time = 0; time < 2; ++time) {
        const LevelResult result = run(-2, true, 20);
        // The result shows 3 stars and two rewards in both rounds, although the measure of 20 adds
        // just 2 to the star total, and that once.
        CHECK(result.stars == 3);
        CHECK(result.rewards.size() == 2);
    }
    CHECK(level(-2).LevelStatue() == LockState::Open);
    CHECK(ModelLevel_Interface::GetGameStars() == 2);  // those that its conditions give, once
}

TEST_CASE_FIXTURE(Runs, "a level that asks for stars opens when they are there, or for diamonds") {
    open(4);
    CHECK(run(4, true, 30).openedNext);
    CHECK(states() == "WWWWLCCC");
    CHECK(LevelStart::refresh(level(5)) == LockState::Lock);
    CHECK(LevelStart::starsMissing(level(5)) == 3);
    // Unlocking costs 20: 39 − 20 = 19. The star total then stands at 6, which is enough for
    // refresh to open the level again even after its saved state is set back to Lock.
    give(ItemID::Diamond, 39);
    CHECK(LevelStart::unlock(level(5)));
    CHECK(!LevelStart::unlock(level(5)));  // a second tap pays nothing
    CHECK(owned(ItemID::Diamond) == 19);
    CHECK(level(5).LevelStatue() == LockState::Open);
    CHECK(ModelLevel_Interface::GetGameStars() == 6);

    level(5).SaveState(LockState::Lock);
    CHECK(LevelStart::refresh(level(5)) == LockState::Open);
}

// --- Upgrades to suggest ---

TEST_CASE_FIXTURE(Runs, "an upgrade is suggested to who is too weak or fails again and again") {
    struct Connector : ModelLevel_Game_UI_Connector {
        int getRoleFirstWeaponId(int) override { return 1100; }
        int getRolePet(int) override { return 31; }
        int getLevels(int) override { return 2; }
    } connector;
    ModelLevel_Interface::RegisterGame_UI_Connector(connector);
    GameDataManager::setVal(G_DataType::Role_Id, 100);
    // Only the hero is given. Weapon and pet are named by the connector but not owned, so a
    // required level of 1 already finds them lacking, although getLevels would answer 2.
    give(100, 1);
    struct Case {
        const char *what, *kinds;
        int role, weapon, pet, failures;
        std::string pages;
    };
    // Pages: 4 is for the hero, 5 for the weapon, 8 for the pet, and 0 means no hint. A hero of
    // level 2 passes a minimum of 1 and fails one of 3. Kind 4 looks at failures in a row instead,
    // and 4 of them are enough here.
    const Case cases[] = {
        {"strong enough", "2,3,6", 1, 0, 0, 0, "0"},
        {"no kinds: never", "", 9, 9, 9, 9, "0"},
        {"a weak hero", "2", 3, 0, 0, 0, "4"},
        {"no weapon", "3", 0, 1, 0, 0, "5"},
        {"the weapon goes before the pet", "3,6", 0, 1, 1, 0, "5"},
        {"the pet alone", "6", 0, 1, 1, 0, "8"},
        {"too few failures", "4", 9, 9, 9, 3, "0"},
        {"failures suggest anything", "4", 0, 0, 0, 4, "4 5 8"},
        {"weak, but no page says so", "1", 9, 0, 0, 0, "0"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        levels({textOf("<levelID>1</levelID><bigLevelId>1</bigLevelId>"
                       "<noticeUpgradeTypes>{}</noticeUpgradeTypes><minRoleLevel>{}</minRoleLevel><minWeaponLevel>{}</minWeaponLevel>"
                       "<minPetLevel>{}</minPetLevel><minFailedTime>4</minFailedTime>",
                       c.kinds, c.role, c.weapon, c.pet)});
        level(1).SaveFailedComboTimes(c.failures);
        std::string seen;
        // Which page comes may be left to chance, so each page gets up to 40 draws to turn up.
        // Were three pages equally likely, one would be missed about once in 11 million tries.
        // Pages are tried in rising order, which fixes the order in the expected text.
        for (const int page : {0, 4, 5, 8})
            for (int draw = 0; draw < 40; ++draw) {
                // A hint that was given is remembered and would silence the next draw.
                level(1).SaveHasNoteUpgrade(false);
                if (LevelStart::hint(level(1)).page == page) {
                    seen += (seen.empty() ? "" : " ") + std::to_string(page);
                    break;
                }
            }
        CHECK(seen == c.pages);
    }
}
