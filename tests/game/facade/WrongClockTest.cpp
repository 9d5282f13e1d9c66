#include "game/core/PaidDay.h"
#include "game/core/PlayerUtils.h"
#include "game/events/rules/SevenDayLoginManager.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

// A player who starts the game on each day and takes what that day brings. On one day the clock is wrong.
namespace {
constexpr double HOUR = 3600, DAY = 24 * HOUR, YEAR = 365 * DAY;
constexpr int LENGTH = 12, WRONG = 4;  // days

struct Outcome {
    int vipGifts = 0, weekGifts = 0, loginDays = 0, vipDays = 0;
};

struct DailyPlayer : MenuFixture {
    SevenDayLoginManager& week = *newNode("week").add<SevenDayLoginManager>();

    void start(Outcome& outcome) {
        VipManager::instance->Initialize();
        week.ResetData();
        outcome.weekGifts += data.tryGiveReward();
        outcome.vipGifts += !VipManager::instance->getVipDailyReward().empty();
        outcome.loginDays += week.claim(false) != "今日奖励已领取，请明天再来";
        outcome.vipDays += VipManager::instance->getVipLevel() == 1;
    }
    void buy() {
        VipManager::instance->VipLevelUpToLevel(1);
        data.saveBuyVip();
    }
    Outcome play(double error, int purchase) {
        Outcome outcome;
        for (int day = 0; day < LENGTH; ++day) {
            clock.setForward(day == WRONG ? error : 0);
            PaidDay::noteToday();
            if (day == purchase)
                buy();
            start(outcome);
            clock.setForward(DAY - (day == WRONG ? error : 0));
        }
        return outcome;
    }
};
}  // namespace

TEST_CASE("a clock that is wrong for one start costs at most a day of anything, and no VIP level") {
    struct Case {
        const char* what;
        double error;
    };
    const Case cases[] = {{"right", 0},
                          {"a day ahead", DAY},
                          {"a week ahead", 7 * DAY},
                          {"a year ahead", YEAR},
                          {"ten years ahead", 10 * YEAR},
                          {"a day behind", -DAY},
                          {"a year behind", -YEAR},
                          {"ten years behind", -10 * YEAR},
                          {"in a time zone to the east", 11 * HOUR},
                          {"in a time zone to the west", -13 * HOUR}};
    for (const Case& c : cases)
        for (const int purchase : {0, WRONG}) {
            CAPTURE(c.what);
            CAPTURE(purchase);
            DailyPlayer player;
            player.tableText("VipLevelMessage", R"(<ArrayOfVipLevelMessage>
                <VipLevelMessage><level>1</level><time>30</time><Daily_Props_Str>1_20_1</Daily_Props_Str></VipLevelMessage></ArrayOfVipLevelMessage>)");
            const Outcome outcome = player.play(c.error, purchase);
            CHECK(outcome.weekGifts >= 6);
            CHECK(outcome.weekGifts <= 7);
            CHECK(outcome.vipGifts >= LENGTH - purchase - 1);
            CHECK(outcome.vipGifts <= LENGTH - purchase);
            CHECK(outcome.loginDays >= LENGTH - 1);
            CHECK(outcome.vipDays >= LENGTH - purchase - (purchase != WRONG));
        }
}

// As with an empty battery, when only the network knows the date. Four weeks have passed since the last start.
TEST_CASE("a clock that is behind a second time costs nothing that was bought the first time") {
    for (const int again : {1, 2, 3}) {
        CAPTURE(again);
        DailyPlayer player;
        player.tableText("VipLevelMessage", R"(<ArrayOfVipLevelMessage>
            <VipLevelMessage><level>1</level><time>30</time></VipLevelMessage></ArrayOfVipLevelMessage>)");
        PaidDay::noteToday();
        player.clock.setForward(28 * DAY);
        Outcome outcome;
        for (int day = 0; day < 40; ++day) {
            const double error = day == 0 || day == again ? -YEAR : 0;
            player.clock.setForward(error);
            PaidDay::noteToday();
            PaidDay::noteToday();  // He starts the game twice that day.
            if (day == 0)
                player.buy();
            player.start(outcome);
            player.clock.setForward(DAY - error);
        }
        CHECK(outcome.weekGifts == 7);
        CHECK(outcome.vipDays >= 30);
        CHECK(outcome.vipDays <= 32);
    }
}

// Open screens ask after each change of the saved game, so an answer that changes it would never end.
TEST_CASE_FIXTURE(DailyPlayer, "what is left of VIP is told without saving anything, also on the day on which the clock is right again") {
    PaidDay::noteToday();
    clock.setForward(-3 * DAY);
    buy();
    give(ItemID::VIP, 0);
    clock.setForward(5 * DAY);
    const int before = preferences.changes();
    CHECK(data.getVIPDaysRemain() == 6);
    CHECK(VipManager::instance->getVipLevel() == 0);
    CHECK(preferences.changes() == before);
    data.tryGiveReward();
    clock.setForward(7 * DAY);
    CHECK(data.getVIPDaysRemain() < 0);
}

TEST_CASE_FIXTURE(DailyPlayer, "a wrong clock takes no VIP level that was bought after a higher one") {
    tableText("VipLevelMessage", R"(<ArrayOfVipLevelMessage>
        <VipLevelMessage><level>1</level><time>30</time></VipLevelMessage>
        <VipLevelMessage><level>2</level><time>30</time></VipLevelMessage></ArrayOfVipLevelMessage>)");
    VipManager& vip = VipManager::current();
    const auto levelAfter = [&](double days) {
        clock.setForward(days * DAY);
        vip.Initialize();
        return vip.getVipLevel();
    };
    vip.VipLevelUpToLevel(2);
    CHECK(levelAfter(40) == 0);
    vip.VipLevelUpToLevel(1);
    levelAfter(-20);  // when the higher level was still held
    CHECK(levelAfter(21) == 1);
    CHECK(levelAfter(28) == 1);
    CHECK(levelAfter(1) == 0);

    vip.VipLevelUpToLevel(2);
    CHECK(levelAfter(40) == 0);  // The clock is ahead,
    vip.VipLevelUpToLevel(1);    // and he buys again.
    CHECK(levelAfter(-39) == 2);
    CHECK(levelAfter(29) == 1);
}
