/*
 * Checks the rules of VIP levels against a small table: what a level brings, how long it lasts,
 * what is renewed daily, how the next one is sold and what a damaged table does. VipFixture loads
 * the table before it calls Initialize(), and the tests then move the clock or replace the table.
 * Time acts in two ways: daily things renew as soon as the clock has moved, but a level that has
 * run out is taken away when Initialize() runs again.
 */
#include "game/vip/rules/VipManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/PlayerUtils.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

namespace {
constexpr double DAY = 86'400;
// Three levels, of which the first ends after 30 days.
struct VipFixture : GameFixture {
    VipManager vip;
    VipFixture() {
        // The rows stand out of order, yet the levels must come out as 1, 2, 3. In a daily gift
        // the third number decides whether it is among those shown: both gifts of level 1 are
        // handed out, but just "1_20_1" is shown. Levels 2 and 3 have no time and so last for
        // life.
        tableText("VipLevelMessage", R"(<ArrayOfVipLevelMessage>
            <VipLevelMessage><level>3</level><name>C</name></VipLevelMessage>
            <VipLevelMessage><level>1</level><name>A</name><price>6</price><time>30</time><Daily_Props_Str>1_20_1,2_5000_0</Daily_Props_Str>
                <Act_Attributes_Str>0_10%,1_5%,3_2,4_1,7_9</Act_Attributes_Str><Show_Attributes_Str>x：+1%#y：+2次</Show_Attributes_Str></VipLevelMessage>
            <VipLevelMessage><level>2</level><name>B</name><price>12</price><Daily_Props_Str>2_1_1</Daily_Props_Str></VipLevelMessage></ArrayOfVipLevelMessage>)");
        vip.Initialize();
    }
};
}  // namespace

TEST_CASE_FIXTURE(VipFixture, "a level and what it brings") {
    CHECK(vip.getVIPLevelNumber() == 3);
    CHECK(vip.getVIPNameByLevel(3) == "C");
    CHECK(vip.getVIPNameByLevel(4) == "");
    CHECK(vip.getVipLevel() == 0);
    CHECK(vip.getBuffCoinAdd() == "");
    CHECK(!vip.haveFreeLottery());

    vip.levelUp();
    CHECK(vip.getVipLevel() == 1);
    CHECK(vip.getBuffCoinAdd() == "10%");
    CHECK(vip.getBuffScoreAdd() == "5%");
    CHECK(vip.getBuffPropTimeAdd() == "");
    // The index counts from 0, so 0 is level 1 and 2 is level 3. An index of -1 yields an empty
    // message with level 0.
    const VIPPanelShowMessage shown = vip.getVIPShowMessage(0);
    CHECK(shown.levelID == 1);
    CHECK(shown.time == "30天");
    CHECK(shown.dailyRewards.size() == 2);
    CHECK(shown.dailyShowRewards.size() == 1);
    CHECK(shown.showMessages == std::vector<std::string>{"x：+1%", "y：+2次"});
    CHECK(vip.getVIPShowMessage(2).time == "终身");
    CHECK(vip.getVIPShowMessage(-1).levelID == 0);

    // A level above the table's highest is cut to that one.
    vip.VipLevelUpToLevel(99);
    CHECK(vip.getVipLevel() == 3);
    CHECK(!vip.hasNextLevel());
}

TEST_CASE_FIXTURE(VipFixture, "a level's days are counted from midnight, and it ends when the game starts") {
    CHECK(!vip.hasEnded());  // he hasn't been one yet
    vip.levelUp();
    // The stored start is the midnight at which the day began.
    CHECK(PlayerUtils::GetString("Create_Vip_Time") == std::to_string(DateTime::of(2026, 5, 1).ticks));
    for (int day = 1; day < 30; ++day) {
        clock.pass(DAY);
        vip.Initialize();
        // After one day 29 remain, after 29 days one.
        REQUIRE(vip.getVipRemainTime() == 30 - day);
    }
    clock.pass(DAY);
    // The thirty days are over, but reading the level doesn't end it; the next Initialize() does.
    CHECK(vip.getVipLevel() == 1);
    vip.Initialize();
    CHECK((vip.getVipLevel() == 0 && vip.hasEnded()));

    vip.VipLevelUpToLevel(2);  // for life
    clock.pass(4000 * DAY);
    vip.Initialize();
    CHECK(vip.getVipLevel() == 2);
    // A level for life also has 0 days left, so this number alone can't tell that VIP is over.
    CHECK(vip.getVipRemainTime() == 0);
}

TEST_CASE_FIXTURE(VipFixture, "gifts, revivals and turns of each day") {
    CHECK(vip.getVipDailyReward().empty());
    vip.levelUp();
    CHECK(vip.getVipDailyReward().size() == 2);
    CHECK(owned(ItemID::Diamond) == 20);
    CHECK(!vip.isTodayCanGetDailyReward());
    CHECK(vip.getVipDailyReward().empty());
    CHECK(owned(ItemID::Coin) == 5000);

    CHECK(vip.getLeftFreeResurrectNum() == 2);
    vip.useFreeResurrectChance();
    CHECK(vip.getLeftFreeResurrectNum() == 1);
    CHECK(vip.haveFreeLottery());
    vip.useFreeLottery();
    CHECK(!vip.haveFreeLottery());
    // One day later all three are back, without another Initialize().
    clock.pass(DAY);
    CHECK(vip.getLeftFreeResurrectNum() == 2);
    CHECK(vip.haveFreeLottery());
    CHECK(vip.isTodayCanGetDailyReward());

    vip.getVipDailyReward();
    vip.levelUp();  // the new level has gifts of its own today
    CHECK(vip.isTodayCanGetDailyReward());

    vip.VipLevelUpToLevel(1);
    give(ItemID::Resurrect, 5);
    vip.modifyVIPFreeRestart();
    // The five revivals are replaced by the two that level 1 brings, not added to them.
    CHECK(owned(ItemID::Resurrect) == 2);
    give(ItemID::VIP, 0);
    vip.modifyVIPFreeRestart();
    CHECK(owned(ItemID::Resurrect) == 0);
}

TEST_CASE_FIXTURE(VipFixture, "the next level is sold for money, or not at all") {
    int calls = 0;
    const auto buyNext = [&] {
        // With -1 the level after the present one is sold.
        vip.BuyVIP(PayReason::Buy, -1, PayPos::VIP界面, [&](bool, int, int) { ++calls; });
        return vip.getVipLevel();
    };
    settings.set("payments=refuse");
    CHECK(buyNext() == 0);
    settings.set("payments=grant");
    CHECK(buyNext() == 1);
    CHECK(buyNext() == 2);
    CHECK(buyNext() == 3);
    CHECK(buyNext() == 3);
    // Five tries, three calls: neither the refusal nor the try at the top level calls back.
    CHECK(calls == 3);
}

TEST_CASE_FIXTURE(VipFixture, "a damaged table leaves the player what can be read") {
    vip.VipLevelUpToLevel(3);
    tableText("VipLevelMessage", R"(<ArrayOfVipLevelMessage><VipLevelMessage><name>?</name></VipLevelMessage>
        <VipLevelMessage><level>1</level><Daily_Props_Str>1_x,2_5,,</Daily_Props_Str><Act_Attributes_Str>hello,0,3_999999999</Act_Attributes_Str></VipLevelMessage></ArrayOfVipLevelMessage>)");
    // The new table has no level 3 any more, so the player falls to the highest that is left,
    // without Initialize().
    CHECK(vip.getVipLevel() == 1);
    // Of the gifts just "2_5" can be read, and the blanks after it are passed over without a log
    // line. The revivals are cut from 999999999 to 100.
    CHECK(vip.getVipDailyReward().size() == 1);
    CHECK(vip.getVIPFreeResurrectMaxTime() == 100);
    CHECK(log.lines.size() == 5);  // the row without a number, "1_x", "hello", "0", and the revivals
}

// The login rewards are doubled for a player whose VIP item has a level, and every item starts at level 1.
TEST_CASE_FIXTURE(VipFixture, "the VIP item is at level 0 before VIP and after it") {
    CHECK(ItemManager::instance->level(ItemID::VIP) == 0);
    vip.levelUp();
    CHECK(ItemManager::instance->level(ItemID::VIP) == 1);
    clock.setForward(30 * DAY);
    vip.Initialize();
    CHECK(ItemManager::instance->level(ItemID::VIP) == 0);
}
