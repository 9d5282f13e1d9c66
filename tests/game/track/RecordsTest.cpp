/*
 * The saved records are written through their own classes and read back, partly by the raw keys
 * they are stored under, so a change of key shows up here as well. Missions must pay once,
 * upgrades count certain levels, and the daily records change with the date.
 */
#include "engine/base/Clock.h"
#include "game/core/PlayerUtils.h"
#include "game/runner/Player.h"
#include "game/track/records/Christmas.h"
#include "game/track/records/ConsumerItem.h"
#include "game/track/records/DailyOnLine.h"
#include "game/track/records/DailyVip.h"
#include "game/track/records/MissionItem.h"
#include "game/track/records/UpgradeItem.h"
#include "tests/game/track/TrackFixture.h"
#include <set>

TEST_CASE_FIXTURE(GameFixture, "a mission pays its rewards when its progress is exactly reached") {
    MissionItem mission{.id = "m1", .progress = 3};
    mission.AddReward({"potion", 2});
    mission.AddReward({"key", 1});
    ConsumerItem::AddAmountById("potion", 5);
    mission.SetCurProgress(2);
    CHECK(ConsumerItem::GetAmountById("potion") == 5);
    // Reaching 3 exactly pays, so 5 potions become 7. The step on to 4 is stored but must not pay
    // a second time.
    mission.SetCurProgress(3);
    mission.SetCurProgress(4);
    CHECK(ScrambledPreferences::GetInt("potion_amount") == 7);
    CHECK(ConsumerItem{.id = "key"}.Amount() == 1);
    CHECK(ScrambledPreferences::GetInt("m1_cur_progress") == 4);
    // Progress past the goal doesn't complete a mission by itself; that is a mark of its own.
    CHECK(mission.Completed() == 0);
    MissionItem::SetCompleteById("m1");
    CHECK(mission.Completed() == 1);
}

TEST_CASE_FIXTURE(GameFixture, "every write of an upgrade's first and fifth level is counted") {
    const UpgradeItem magnet{.id = "magnet"};
    // Level 1 is written twice and counted twice, level 5 once. The last write, 4, is the level
    // that stays.
    for (const int level : {1, 1, 2, 5, 4})
        magnet.SetLevel(level);
    CHECK(ScrambledPreferences::GetInt("magnet_level") == 4);
    CHECK(UpgradeItem::CurLevel1() == 2);
    CHECK(UpgradeItem::CurLevel5() == 1);
}

TEST_CASE_FIXTURE(TrackFixture, "the daily records are reset by the first run of a day only") {
    // Makes both components anew, as each run does, and takes a step so that they can compare the
    // stored date with today's.
    const auto beginRun = [&] {
        make("<node><DailyOnLine/><DailyVip/></node>");
        step();
    };
    beginRun();
    CHECK(DailyVip::FirstPlayToday() == 1);
    CHECK(std::set{DailyOnLine::DailyMissionIndex(1), DailyOnLine::DailyMissionIndex(2), DailyOnLine::DailyMissionIndex(3)}.size() == 3);
    // Values that a reset would change, so that the second run of the day shows whether it left
    // them alone.
    DailyOnLine::SetDailyMissionComplete(3);
    DailyVip::SetFirstPlayToday(0);
    beginRun();
    CHECK(DailyOnLine::DailyMissionComplete() == 3);
    CHECK(DailyVip::FirstPlayToday() == 0);
    // Dating both records a day back makes the next run the first of its day.
    DailyOnLine::SetDailyDate(DailyOnLine::dayOfYear() - 1);
    DailyVip::SetDailyDate(DailyOnLine::dayOfYear() - 1);
    beginRun();
    CHECK(DailyOnLine::DailyMissionComplete() == 0);
    CHECK(DailyVip::FirstPlayToday() == 1);
}

TEST_CASE_FIXTURE(TrackFixture, "each hero has his own record of holiday drops") {
    // The hero's number is part of the key, so hero 3 finds nothing of what hero 2 has saved.
    hero.CharacterIndex = 2;
    Christmas::SaveChristmasData(1, 7, 9);
    CHECK(ScrambledPreferences::GetString("Christmas2") == "1/7/9");
    CHECK(Christmas::ReadChristmasData().playCount == 7);
    hero.CharacterIndex = 3;
    CHECK(Christmas::ReadChristmasData().target == 0);
}
