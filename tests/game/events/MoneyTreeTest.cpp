#include "engine/widgets/Skeleton2D.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemID.h"
#include "game/core/PendingRewards.h"
#include "game/core/PlayerUtils.h"
#include "game/events/rules/ActivityChristmasManager.h"
#include "game/events/tree/ActivityChristmasBuyPanel.h"
#include "game/events/tree/ActivityChristmasMainPanel.h"
#include "tests/game/activities/ActivityFixture.h"
#include <doctest/doctest.h>

namespace {
using Tree = ActivityChristmasMainPanel;

struct Garden : ActivityFixture {
    static constexpr int BUCKET = 1320;
    ActivityChristmasManager& tree = *newNode("money_tree").add<ActivityChristmasManager>();
    int closed = 0;

    Garden() { tree.BucketPowerAdd = tree.MagnifierPowerAdd = tree.SpadePowerAdd = 10; }
    void visit(int power) {
        PlayerUtils::Save("is_first_enter_christmas_main_ui", 1);
        tree.setCurrTreePower(power);
        Tree::Show([this] { ++closed; });
        seconds(0.5);
    }
};
}  // namespace

TEST_CASE_FIXTURE(Garden, "the first visit gives its tools once and lasts until one is used") {
    for (int visit = 0; visit < 2; ++visit) {
        Tree::close();
        Tree::Show([this] { ++closed; });
    }
    CHECK(owned(BUCKET) == 10);
    Tree::instance->OnClickUseBucket();  // it is still being planted
    seconds(4);
    back();
    CHECK(closed == 0);
    CHECK(told("照顾一下小树"));
    Tree::instance->OnClickUseBucket();
    back();
    CHECK(closed == 1);
    CHECK(owned(BUCKET) == 9);
    CHECK(tree.nCurrTreePower() == 20);
}

TEST_CASE_FIXTURE(Garden, "two tools in quick succession bring the stage's harvest once") {
    give(BUCKET, 1);
    give(BUCKET + 2, 1);
    visit(35);
    Tree::instance->OnClickUseBucket();
    seconds(0.3);
    Tree::instance->OnClickUseSpade();
    seconds(6);
    CHECK(owned(1040) == 2);
    CHECK(part("SpineTree").component<Skeleton2D>()->playing() == "xiaoshu_xunhuan");
    CHECK(part("DropParent").children().count() == 0);  // every drop has landed and gone

    Tree::instance->OnClickUseBucket();
    CHECK(top() == ActivityChristmasBuyPanel::Name);
    ActivityChristmasBuyPanel::instance->OnClickBuyBucket();
    CHECK(owned(BUCKET) == 1);
}

TEST_CASE_FIXTURE(Garden, "a mature tree is shaken empty and falls back to a bud") {
    visit(100);
    CHECK_FALSE(Tree::instance->CheckRollValue(-2));
    for (int shake = 1; shake <= 10; ++shake) {
        tap("btnTree");
        Tree::instance->CheckRollValue(2);  // too soon after the tap
        CHECK(tree.nCurrTreePower() == 100 - 10 * shake);
        seconds(0.5);
    }
    seconds(8);
    CHECK(owned(1042) == 10);  // of the last stage, although the tree did not mature in this visit
    CHECK(owned(ItemID::Coin) >= 2000);
    CHECK(part("SpineTree").component<Skeleton2D>()->playing() == "shuya_xunhuan");
    back();
    CHECK(closed == 1);
}

TEST_CASE_FIXTURE(Garden, "jolts add up to a shake only while they follow each other closely") {
    visit(100);
    Tree::instance->maxRollCount = 2;
    for (const double pause : {3.0, 1.0}) {
        Tree::instance->CheckRollValue(2);
        seconds(pause);
        CHECK(tree.nCurrTreePower() == 100);
    }
    for (int jolt = 0; jolt < 2; ++jolt) {  // the second one begins the next shake
        Tree::instance->CheckRollValue(2);
        seconds(0.5);
        CHECK(tree.nCurrTreePower() == 90);
    }
}

TEST_CASE_FIXTURE(Garden, "a shake is not lost when the game ends, and closing pays the remaining ones") {
    visit(100);
    Tree::instance->StartShake();
    Tree::close();
    PendingRewards::collectAll();
    CHECK(owned(1042) == 1);

    visit(10);
    const std::string said = tips();
    back();
    seconds(0.1);
    CHECK(closed == 0);
    CHECK(tips() == said);
    Tree::close();
    give(ItemID::Coin, 0);
    visit(25);
    back();
    CHECK(owned(ItemID::Coin) >= 2 * 200);
    CHECK(owned(ItemID::Coin) <= 2 * 400);
    CHECK(tree.nCurrTreePower() == 0);
}

TEST_CASE_FIXTURE(Garden, "a growth's critical hit shows with the coins that it multiplies, not while the tool still works") {
    int hits = 0;
    for (std::uint64_t seed = 1; seed <= 30; ++seed) {
        CAPTURE(seed);
        random.setSeed(seed);
        Tree::close();
        give(BUCKET, 1);
        visit(45);
        Tree::instance->OnClickUseBucket();
        for (int tenths = 0; tenths < 50 && !part("CritSprite").active(); ++tenths)
            seconds(0.1);
        if (part("CritSprite").active()) {
            ++hits;
            CHECK(part("DropParent").children().count() > 0);
        }
    }
    CHECK(hits > 0);
}

TEST_CASE_FIXTURE(Garden, "the hundredfold hit comes once in a harvest") {
    visit(100);
    int jackpots = 0;
    for (int roll = 0; roll < 2000; ++roll) {
        Tree::instance->isCrit(3, 1);
        jackpots += Tree::instance->multiplier == 100;
    }
    CHECK(jackpots == 1);
}
