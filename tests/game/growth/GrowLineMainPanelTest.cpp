/*
 * Drives the growth screen with taps and simulated seconds, then compares coins, stars and trained
 * levels with what the rules promise. A case gives the player items, shows the panel and reads the
 * result from the growth state, the shown texts or the nodes themselves. The saved guide key
 * decides whether the panel lets go of a newcomer, so all cases but the first set it before the
 * panel opens. Time matters as well: the spending keys answer only about two seconds after the
 * panel appears, and a trained row needs a moment for its bar.
 */
#include "game/growth/GrowLineMainPanel.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "game/core/PlayerUtils.h"
#include "tests/game/heroes/HeroScreenFixture.h"

namespace {
struct Gym : HeroScreenFixture {
    void show() {
        GrowLineMainPanel::Show(false);
        // Longer than the two seconds for which the spending keys stay grey, so a press right
        // after show() is not lost.
        seconds(2.5);
    }
    void showUnguided() {
        // Has to be saved before the panel opens, or the visit starts with the guide and the back
        // key doesn't close it.
        PlayerUtils::Save("NeedShowGrowLineGuide", 1);
        show();
    }
    int trained(GrowType type) { return growth.GetGrowLevel(type); }
};
}  // namespace

TEST_CASE_FIXTURE(Gym, "the first visit ends only after one tap on the first row, also for who can't pay") {
    show();
    goBack();
    REQUIRE(GrowLineMainPanel::isOpen());
    // No coins were given, so this tap buys nothing, yet it is enough to let the next goBack()
    // close the panel.
    press("UpgradeButtonObj");
    goBack();
    CHECK(!GrowLineMainPanel::isOpen());
}

TEST_CASE_FIXTURE(Gym, "a row is trained tap by tap as far as the train level allows, and pays each tap") {
    give(ItemID::Coin, 10'000);
    showUnguided();
    int taps = 0;
    // The row's lock ends the loop, not an empty purse, so the coins given above have to last
    // until then. The bound of 50 taps keeps a row that never locks from hanging the test.
    while (!GrowValuesStatus::current(GrowType::Score).isLock) {
        REQUIRE(++taps < 50);
        // The price belongs to the level before the tap. Read afterwards, it would be that of the
        // next step.
        const int left = coins() - growth.GetGrowData_DetailConfig(GrowType::Score, trained(GrowType::Score))->coinCostNum;
        press("UpgradeButtonObj");
        seconds(2);
        CHECK(coins() == left);
    }
    CHECK(trained(GrowType::Score) > 0);
    press("UnLockButtonObj");
    CHECK(top() == "UIGrowLineBuyRmbStarPanel");
}

TEST_CASE_FIXTURE(Gym, "bought stars open more rows, and one key trains them all for four fifths of the price") {
    showUnguided();
    press("UnLockButtonObj");
    press("btnBuy");
    // The fixture refuses payments, so the first btnBuy brings no stars. The same key delivers
    // once payments are granted.
    CHECK(growth.GetTrainLevel() == 1);
    settings.set("payments=grant");
    press("btnBuy");
    goBack();
    seconds(3);
    REQUIRE(growth.GetTrainLevel() > 6);

    // Asked after the stars have come, because they decide how much can be trained. The division
    // rounds down: a full price of 1003 would cost 802 and leave 201.
    const int full = growth.GetOneKeyUpgradeNeedCoinAll();
    give(ItemID::Coin, full);
    CHECK(std::stoi(text("NewNumLabel")) == full * 4 / 5);
    // Two taps without a pause: the second must not be charged, which the coins left over show.
    tap("RightButtonObj");
    tap("RightButtonObj");
    CHECK(coins() == full - full * 4 / 5);
    CHECK(trained(GrowType::Crit) == trained(GrowType::Score));
    CHECK(trained(GrowType::Crit) > 6);
    seconds(25);
    press("RightButtonObj");
    CHECK(told("无可升级属性"));
}

TEST_CASE_FIXTURE(Gym, "the keys that spend much are grey as long as they don't answer") {
    PlayerUtils::Save("NeedShowGrowLineGuide", 1);
    give(ItemID::Coin, 10'000);
    // The round without an answer has to come first. What the second round trains stays trained,
    // and would make the level differ from 0 in a later round.
    for (const bool answers : {false, true}) {
        CAPTURE(answers);
        GrowLineMainPanel::Show(false);
        seconds(answers ? 2.1 : 1.9);
        for (const char* name : {"LeftButtonObj", "RightButtonObj"})
            CHECK(GrowLineMainPanel::instance->node().below(name)->component<Button>()->isEnabled() == answers);
        tap("RightButtonObj");
        CHECK((trained(GrowType::Score) > 0) == answers);
        GrowLineMainPanel::close();
    }
}

TEST_CASE_FIXTURE(Gym, "the row of props says how many seconds it brings, and which step brings the next one") {
    showUnguided();
    const Node& row = *GrowLineMainPanel::instance->node().below("ItemTime");
    for (const auto& [level, words] :
         {std::pair(0, "道具多0秒，1级多1秒"), {1, "道具多1秒，10级多2秒"}, {9, "道具多1秒，10级多2秒"}, {30, "道具多4秒"}}) {
        CAPTURE(level);
        // The level is only shown, not trained, so neither coins nor stars are needed. Levels 1
        // and 9 read alike because the second extra second comes at 10, and at 30 no further step
        // is named.
        row.component<GrowValueObj>()->showLevel(level);
        CHECK(row.below("note")->component<Label>()->text() == words);
    }
}

TEST_CASE_FIXTURE(Gym, "the small pack of stars costs coins") {
    give(ItemID::Coin, 5000);
    showUnguided();
    press("UnLockButtonObj");
    press("btnLeft");
    press("btnBuy");
    CHECK(coins() == 0);
    CHECK(growth.GetRmbStarNum() == 4);
}

TEST_CASE_FIXTURE(Gym, "the hero is woken and raised to the top from here") {
    // Exactly enough for both steps: waking leads to level 6, the next press to 10, and no diamond
    // is left.
    give(ItemID::Diamond, 180 + 600);
    showUnguided();
    const Node& figure = *GrowLineMainPanel::instance->node().below("view");
    CHECK(figure.ahead().x < -0.4f);  // the knight is turned to the player, except in the wake view
    press("LeftButtonObj");
    CHECK(figure.ahead().x == 0);
    goBack();
    CHECK(figure.ahead().x < -0.4f);
    press("LeftButtonObj");
    press("btnWake");
    CHECK(level(KNIGHT) == 6);
    // Now that he is awake, the same key raises him at once instead of opening the wake view.
    press("LeftButtonObj");
    CHECK(level(KNIGHT) == 10);
    CHECK(owned(ItemID::Diamond) == 0);
    CHECK(text("LeftBtnLabel").empty());
}

TEST_CASE_FIXTURE(Gym, "tables that are replaced while a row's bar runs lose no tap") {
    give(ItemID::Coin, 10'000);
    showUnguided();
    // A bare tap, since press() would wait and let the bar run on before the tables change.
    tap("UpgradeButtonObj");
    const GrowValuesStatus paidFor = GrowValuesStatus::current(GrowType::Score);
    REQUIRE(paidFor.Count > 0);
    // The same packaged texts go in again, so the values stay equal and only the replacing itself
    // can do harm.
    for (const char* name : {"GrowData_DetailConfigList", "GrowData_LevelExpConfig", "items"})
        tableText(name, files.text(textOf("content/tables/{}.xml", name)));
    seconds(2);
    CHECK(GrowValuesStatus::current(GrowType::Score).Count == paidFor.Count);
    goBack();
    CHECK(!GrowLineMainPanel::isOpen());
}
