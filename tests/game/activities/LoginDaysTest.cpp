/*
 * Checks what a player gets for coming back: the login streak, the seven-day sign-in, the timed
 * online rewards and the prize cups. The streak cases bring dates in through the server's reply,
 * whereas the sign-in and the online rewards are driven by moving the fixture's clock. Most cases
 * then go through the same managers, panels and buttons as the game and compare what is saved or
 * owned. Managers keep their state within a case, so the order of the steps is part of what is
 * tested.
 */
#include "game/activities/cups/CupShortcut.h"
#include "game/activities/cups/PrizeCupMainPanel.h"
#include "game/activities/rules/PrizeCupDataManager.h"
#include "game/core/ItemID.h"
#include "game/core/PlayerUtils.h"
#include "game/events/login/Online_Reward_Mananger.h"
#include "game/events/login/Online_Reward_Panel.h"
#include "game/events/login/SevenDayLoginPanel.h"
#include "game/events/rules/SevenDayLoginManager.h"
#include "game/level_map/LevelOverRewardUI.h"
#include "game/sdk/TarnellSDK.h"
#include "game/title/SelectModePanel.h"
#include "game/vip/rules/VipManager.h"
#include "tests/game/activities/ActivityFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(ActivityFixture, "the login streak grows only from one day to the next within a year") {
    struct Case {
        std::string last, today;
        int streak, total;
    };
    // Each row starts from a streak of 3, a best of 3 and 9 days in all, so 4 means continued, 1
    // started anew and 3 not counted. From 2-28 to 3-1 is one day in 2015 but two in 2016. New
    // Year starts the streak anew, and so does an earlier date, though both add to the total. The
    // same date and the unreadable "soon" change nothing.
    const Case cases[] = {
        {"2015-2-28", "2015-3-1", 4, 10}, {"2016-2-28", "2016-3-1", 1, 10}, {"2016-2-29", "2016-3-1", 4, 10},
        {"2016-4-30", "2016-5-1", 4, 10}, {"2016-5-1", "2016-5-3", 1, 10},  {"2016-12-31", "2017-1-1", 1, 10},
        {"2016-5-2", "2016-5-1", 1, 10},  {"2016-5-1", "2016-5-1", 3, 9},   {"2016-5-1", "soon", 3, 9},
    };
    for (const Case& c : cases) {
        CAPTURE(c.last);
        CAPTURE(c.today);
        // All four values are written again for each row, because the call below changes them.
        PlayerUtils::Save("last_login_date", c.last);
        PlayerUtils::Save("keep_login_days_cur", 3);
        PlayerUtils::Save("keep_login_days_max", 3);
        PlayerUtils::Save("keep_login_days_all", 9);
        services.server.apply(R"({"status":1,"param":{"datetime":")" + c.today + "\"}}");
        PrizeCupDataManager::instance->initLoginDateData();
        CHECK(PlayerUtils::GetInt("keep_login_days_cur") == c.streak);
        // The best streak never falls: a streak of 4 lifts it to 4, while a restart at 1 leaves it
        // at 3.
        CHECK(PrizeCupDataManager::instance->getLoginDayMax() == max(c.streak, 3));
        CHECK(PrizeCupDataManager::instance->getLoginDaysAll() == c.total);
    }
}

TEST_CASE_FIXTURE(ActivityFixture, "one start with a wrong clock doesn't end the login streak") {
    // Each list has four real days and one wrong date among them: a step back, a jump ahead to
    // 6-9, or 2000-1-1. The wrong start may not cost the days before it, so each list must end at
    // 4.
    const std::vector<const char*> starts[] = {{"2026-5-1", "2026-5-2", "2026-5-3", "2026-5-2", "2026-5-3", "2026-5-4"},
                                               {"2026-6-1", "2026-6-2", "2026-6-9", "2026-6-3", "2026-6-4"},
                                               {"2026-7-1", "2026-7-2", "2000-1-1", "2026-7-3", "2026-7-4"}};
    // Nothing is reset between the lists. The gap from 2026-5-4 to 2026-6-1 is what lets the
    // second list begin at 1 again.
    for (const std::vector<const char*>& days : starts) {
        for (const std::string day : days) {
            services.server.apply(R"({"status":1,"param":{"datetime":")" + day + "\"}}");
            PrizeCupDataManager::instance->initLoginDateData();
        }
        CAPTURE(std::string(days.front()));
        CHECK(PlayerUtils::GetInt("keep_login_days_cur") == 4);
    }
}

TEST_CASE_FIXTURE(ActivityFixture, "a day is counted when the server's date comes after the title") {
    // Here the title's call comes before the server's date. A best streak of 2 is possible only if
    // the day before was already counted and the late reply counts 2026-5-2 by itself, without a
    // second call of initLoginDateData.
    PrizeCupDataManager::instance->initLoginDateData();
    TarnellSDK::instance->onGotPackageListData(R"({"status":1,"param":{"datetime":"2026-5-2"}})");
    CHECK(PrizeCupDataManager::instance->getLoginDayMax() == 2);
}

TEST_CASE_FIXTURE(ActivityFixture, "the login week moves on only on a later day, and only after its reward was taken") {
    SevenDayLoginManager& week = *SevenDayLoginManager::instance;
    // Stands for one start of the game on that date. ResetData has to follow the change of date,
    // since it decides whether the week moves on.
    const auto startOn = [&](const char* date) {
        goTo(date);
        week.ResetData();
        return week.nAlreadyLoginDayNum();
    };
    CHECK(startOn("2026-05-01 12:00:00") == 1);
    // Still day 1, because the reward of 1 May wasn't taken. After the claim, neither a later hour
    // of 2 May nor the earlier 20 April moves the week. 9 May does, but only by one step, although
    // a week has passed.
    CHECK(startOn("2026-05-02 12:00:00") == 1);
    week.claim(false);
    CHECK(startOn("2026-05-02 23:59:00") == 1);
    CHECK(startOn("2026-04-20 12:00:00") == 1);
    PrizeCupDataManager::instance->initLoginDateData();  // the server's first date must not start the week again
    // claim returns the text for the player, here that today's reward has already been taken. The
    // refused call must pay nothing, so the coins stay at the 2000 of the first claim.
    CHECK(week.claim(false) == "今日奖励已领取，请明天再来");
    CHECK(owned(ItemID::Coin) == 2000);
    CHECK(startOn("2026-05-09 00:00:01") == 2);
}

// Who played over midnight was sent away until the game started again.
TEST_CASE_FIXTURE(ActivityFixture, "the next day's login reward can be taken without a restart") {
    goTo("2026-05-01 23:50:00");
    SevenDayLoginManager::instance->ResetData();  // as the title does
    for (int day = 1; day <= 2; ++day) {
        SevenDayLoginPanel::open();
        press("BtnGetReward");
        SevenDayLoginPanel::close();
        // Twenty minutes lead from 23:50 to 00:10, so the second round falls on 2 May. ResetData
        // isn't called again, so the running game has to notice the new day. The first round pays
        // the coins, the second the diamonds.
        clock.pass(1200);
    }
    CHECK(owned(ItemID::Coin) == 2000);
    CHECK(owned(ItemID::Diamond) == 10);
}

TEST_CASE_FIXTURE(ActivityFixture, "the login's offer to VIPs promises to double only what is doubled") {
    // Day 1 has a MultyRation of 2, so its button may promise VIPs the double. Day 2 has 1, where
    // a VIP gets no more than others, and the button only invites the player to become one.
    table("SevenDayLoginRewardCfg", "SevenDayRewardVO",
          {"<DayNum>1</DayNum><ItemId>1</ItemId><nCount>5</nCount><MultyRation>2</MultyRation>",
           "<DayNum>2</DayNum><ItemId>1</ItemId><nCount>5</nCount><MultyRation>1</MultyRation>"});
    for (const auto& [day, promise] : {std::pair{1, "贵客双倍"}, {2, "成为贵客"}}) {
        SevenDayLoginManager::instance->setAlreadyLoginDayNum(day);
        SevenDayLoginPanel::open()->UpdateRewards();
        CHECK(text("BtnBuyVIP").ends_with(promise));
    }
}

TEST_CASE_FIXTURE(ActivityFixture, "a VIP's only key stands in the middle of the sign-in") {
    for (const int level : {0, 1}) {
        CAPTURE(level);
        if (level > 0)
            VipManager::instance->levelUp();
        // Compares two truths, so it fails both when a VIP's button is off the middle and when it
        // is in the middle for a player without VIP, who also sees the button that sells it.
        CHECK((SevenDayLoginPanel::open()->node().below("BtnGetReward")->localPosition().x == 0) == (level > 0));
        SevenDayLoginPanel::close();
    }
}

TEST_CASE_FIXTURE(ActivityFixture, "the sign-in's badge goes with the day's reward, and is back at midnight") {
    panels.ShowPanel(SelectModePanel::Name);
    // Lets a second pass before it looks, because the badge needn't change in the same frame as
    // the reward.
    const auto shines = [&] {
        seconds(1);
        return SelectModePanel::instance->node().below("signIn")->below("badge")->active();
    };
    CHECK(shines());
    SevenDayLoginPanel::open();
    frames();
    press("BtnGetReward");
    SevenDayLoginPanel::close();
    CHECK_FALSE(shines());
    // SelectModePanel isn't shown anew after the day has passed, so the badge has to come back by
    // itself.
    clock.pass(24 * 3600);
    CHECK(shines());
}

TEST_CASE_FIXTURE(ActivityFixture, "the rewards of login days") {
    struct Case {
        int day;
        bool vip;
        int item, count;
    };
    // Day 2 gives 10 of item 1, and 20 to a VIP. Days after the first week have rewards too, such
    // as 3000 of item 2 on day 15.
    const Case cases[] = {{2, false, 1, 10},  {2, true, 1, 20},     {6, true, 1051, 10}, {7, true, 1111, 1},
                          {14, false, 1, 40}, {15, false, 2, 3000}, {28, false, 1, 40}};
    SevenDayLoginManager& week = *SevenDayLoginManager::instance;
    for (const Case& c : cases) {
        CAPTURE(c.day);
        // Sets the amount to 0, since rows share items. Without it the second row would find 30 of
        // item 1, not 20.
        give(c.item, 0);
        week.setAlreadyLoginDayNum(c.day);
        week.setLoginRewardGotten(false);
        week.claim(c.vip);
        CHECK(owned(c.item) == c.count);
    }
    // The row for day 7 has left item 1111 with the player. Claiming that day again must answer
    // that the weapon is already owned and leave the count at 1.
    week.setAlreadyLoginDayNum(7);
    week.setLoginRewardGotten(false);
    CHECK(week.claim(false) == "你已经拥有忍者岚专属高级武器:\n夜鸦之刃");
    CHECK(owned(1111) == 1);
}

TEST_CASE_FIXTURE(ActivityFixture, "online rewards wait their time, repeat the last row and start again at midnight") {
    // The time is in minutes and a reward reads item_count: after one minute 1 of item 3, then
    // after 125 minutes 10 of it. The last row repeats, so the shields go 1, 11, 21.
    table("Online_Reward_Config", "OnlineRewardData",
          {"<time>1</time><rewards>3_1</rewards><doubleRewards>4_1</doubleRewards>",
           "<time>125</time><rewards>3_10</rewards><doubleRewards>1046_999</doubleRewards>"});
    serverSays(R"("ShowBtUI":0)");
    Online_Reward_Mananger& button =
        *scene.templates.copy("screens/events/parts/online_button", scene.stage.root())->component<Online_Reward_Mananger>();
    const auto claimAfter = [&](double wait) {
        clock.setForward(wait);
        press("btnTake");
        return owned(ItemID::Shield);
    };
    button.OnGetReward();
    CHECK(claimAfter(59) == 0);
    CHECK(told("时间未到，不可领取"));
    CHECK(claimAfter(1) == 1);
    CHECK(button.countdown() == "125:00");
    CHECK(claimAfter(0) == 1);
    CHECK(claimAfter(125 * 60) == 11);
    CHECK(claimAfter(125 * 60) == 21);

    Online_Reward_Panel::instance->OnClickDoubleRewards();
    CHECK(owned(ItemID::Diamond) == 20);  // topped up by 70, less 50
    CHECK(owned(ItemID::Pet1) == 1);      // its fragments are complete
    CHECK(button.countdown() == "125:00");

    // Twelve hours are far more than 125 minutes, so a claim would pay if the last row still held.
    // It pays nothing because midnight has brought back the first row, which wants its own minute
    // and then gives 1.
    CHECK(claimAfter(12 * 3600) == 21);
    CHECK(claimAfter(60) == 22);
}

// The keys of the online rewards carry the date without separators, and both of these dates read "2027111".
TEST_CASE_FIXTURE(ActivityFixture, "online rewards start anew on a day whose date reads like an earlier one, and a clock set back costs one wait") {
    table("Online_Reward_Config", "OnlineRewardData",
          {"<time>1</time><rewards>3_1</rewards><doubleRewards>4_1</doubleRewards>",
           "<time>125</time><rewards>3_10</rewards><doubleRewards>4_1</doubleRewards>"});
    goTo("2027-1-11 12:00:00");
    Online_Reward_Mananger& button =
        *scene.templates.copy("screens/events/parts/online_button", scene.stage.root())->component<Online_Reward_Mananger>();
    button.OnGetReward();
    clock.setForward(60);
    press("btnTake");
    CHECK(owned(ItemID::Shield) == 1);

    goTo("2027-11-1 12:00:00");
    seconds(0.1);
    // One minute is the first row's wait. Were this date taken for the earlier one, the second
    // row's 125 minutes would show.
    CHECK(button.countdown() == "01:00");
    // Goes from 12:00 to 10:00 on the same day. The wait starts again at one minute; measured from
    // the old time it would last two hours more.
    clock.setForward(-2 * 3600);
    seconds(0.1);
    CHECK(button.countdown() == "01:00");
    clock.setForward(60);
    press("btnTake");
    CHECK(owned(ItemID::Shield) == 2);
}

TEST_CASE_FIXTURE(ActivityFixture, "each cup reward is handed out once, one after the other") {
    table("PrizeCup", "PrizeCupVO", std::vector<std::string>(10, "<CupType>1</CupType>"));
    restart();
    PrizeCupMainPanel::Show();
    // The second reward screen appears only after the first was collected. REQUIRE stops the case
    // if it is missing, since the tap would then land on another screen.
    for (int tier = 0; tier < 2; ++tier) {
        seconds(1.5);
        REQUIRE(top() == LevelOverRewardUI::Name);
        tap("btnCollect");
    }
    back();
    restart();
    PrizeCupMainPanel::Show();
    seconds(1);
    // What was handed out is remembered across the restart: no reward screen covers the cups, and
    // the amounts are those of a single payment.
    CHECK(top() == PrizeCupMainPanel::Name);
    CHECK(owned(ItemID::Coin) == 5000);
    CHECK(owned(ItemID::Diamond) == 20);
}

TEST_CASE_FIXTURE(ActivityFixture, "a swipe turns the page of the cups, but not beyond the first") {
    PrizeCupMainPanel::Show();
    const Node& back = *PrizeCupMainPanel::instance->node().below("BtnPrev");
    // On the first page a swipe to the right does nothing. One to the left turns the page, which
    // makes BtnPrev active, and the next to the right leads back and hides it.
    for (const auto& [from, to, turned] : {std::tuple{-100.0f, 100.0f, false}, {100, -100, true}, {-100, 100, false}}) {
        drag({from, 0}, {to, 0});
        seconds(1);
        CHECK(back.active() == turned);
    }
}

TEST_CASE_FIXTURE(ActivityFixture, "the shortcut of each special cup completes it") {
    give(ItemID::Coin, 1'000'000);
    give(ItemID::Diamond, 100'000);
    PrizeCupDataManager& cups = *PrizeCupDataManager::instance;
    // The player is rich by now, so money can't be what stops these. Shortcuts count cups from 1,
    // isCupIsDone from 0, hence the cup - 1.
    for (const int cup : {12, 14, 17}) {  // these need a weapon or a pet first
        CupShortcut::take(cup);
        CHECK_FALSE(cups.isCupIsDone(cup - 1));
    }
    // The order matters: 12, 17 and 14 failed above and succeed here only through what the
    // shortcuts before them have brought.
    for (const int cup : {11, 12, 17, 6, 2, 14, 7, 9}) {
        CAPTURE(cup);
        // Makes sure that no earlier shortcut has completed this cup as well, for then the check
        // below would prove nothing.
        REQUIRE_FALSE(cups.isCupIsDone(cup - 1));
        CupShortcut::take(cup);
        CHECK(cups.isCupIsDone(cup - 1));
    }
}
