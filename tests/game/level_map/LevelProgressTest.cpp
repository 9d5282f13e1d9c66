/*
 * Follows the player's progress through the levels: what is open, how it is saved and found again,
 * and what happens when tables are damaged or replaced. Most cases use the small map of
 * LevelMapFixture and compare whole strings of states, so that a level changed by mistake shows as
 * well. Saved states are the common ground: wins, granted items and opening in bulk all write
 * them, and reloading a table reads them back.
 */
#include "game/core/FileUtil.h"
#include "game/core/ItemManager.h"
#include "game/core/MD5Code.h"
#include "game/core/PlayerUtils.h"
#include "tests/game/level_map/LevelMapFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(LevelMapFixture, "a new player can play the first level, and sees what comes") {
    CHECK(story == "1 loaded ");
    CHECK(states() == "OCCCCCCC");
    CHECK(all.lastLevelIndex() == 1);
    // The open level and three ahead of it are shown: 1 + 3 = 4 here, and 3 + 3 = 6 further down,
    // which leaves 7 and 8 hidden.
    CHECK(all.littleLevelShowDatas(1).size() == 4);
    open(3);
    CHECK(all.lastLevelIndex() == 3);
    // The open level is counted in, though just two are won.
    CHECK(all.AlreadyCompleteLevel() == 3);
    CHECK(all.GetNowChapter() == 1);
    CHECK(all.littleLevelShowDatas(1).size() == 6);
    CHECK(all.littleLevelHideDatas(1) == std::vector{LevelId(7), LevelId(8)});
    CHECK(all.GetChapterLevelNumber(1) == 8);
    CHECK(all.GetChapterLevelNumber(2) == 0);
}

TEST_CASE_FIXTURE(LevelMapFixture, "progress is found again, also in saves of before") {
    level(1).SaveStar(3);
    // A poorer result must not take a star away.
    level(1).SaveStar(2);
    CHECK(level(1).Star() == 3);
    level(1).SaveCollectedRewardForStar(2, true);
    // Saves depend on these exact keys. State and stars are kept under the id less one, the flag
    // for a star's reward under the id itself, and with its key unscrambled. Changing either would
    // lose what players have.
    CHECK(Preferences::current().getText(MD5Code::Encode("LittleLevelState_0")) == MD5Code::Encode("1"));
    CHECK(Preferences::current().getText("l_r_f_s_1_2") == MD5Code::Encode("1"));
    // Written past the level object, as an old save would lie there: index 1 is level 2, and 100
    // stands for a won level.
    ScrambledPreferences::Save("LittleLevelState_1", 100);
    ScrambledPreferences::Save("LittleLevel_level_1", 2);
    const LittleLevelData& second = level(2);
    // A reload updates the levels where they are instead of making new ones, so pointers held by
    // others stay good.
    FileUtil::ReloadConfig("littleLevel");
    CHECK(&level(2) == &second);  // who holds a level may go on
    CHECK(second.LevelStatue() == LockState::Complete);
    CHECK(second.Star() == 2);
    CHECK(level(1).HasCollectRewardForStar(2));
    CHECK(!level(1).HasCollectRewardForStar(3));
}

TEST_CASE_FIXTURE(LevelMapFixture, "failures in a row count from the second one; a win doesn't end the row") {
    struct Case {
        const char* results;
        int combo;
    };
    // Two failures make 2 and three make 3, but a single one counts nothing, as in fwf. A win
    // keeps the row and only breaks the link: in ffwff the first failure after it adds nothing,
    // the second one makes 3.
    for (const Case& c : {Case{"fff", 3}, {"fwf", 0}, {"ffw", 2}, {"ffwff", 3}}) {
        CAPTURE(c.results);
        // Both must be reset: with the last result still marked as a failure, the first one of the
        // next case would count at once.
        level(1).SaveFailedComboTimes(0);
        level(1).SaveIsLastFailed(false);
        for (const char* result = c.results; *result; ++result)
            *result == 'f' ? level(1).SaveFailedTimes(level(1).FailedTimes() + 1) : level(1).SaveSuccessTimes(level(1).SuccessTimes() + 1);
        CHECK(level(1).FailedComboTimes() == c.combo);
    }
}

TEST_CASE_FIXTURE(LevelMapFixture, "the item that counts levels follows play, and opens levels when others grant it") {
    // The six wins raise the item to 6 by themselves, and this must not come back as a grant that
    // opens more levels.
    open(7);
    CHECK(owned(ItemID::GameLevel) == 6);
    CHECK(states() == "WWWWWWOC");
    CHECK(PlayerUtils::GetInt("DontDoGameLevelAddEvent") == 0);
    CHECK(story == "");  // nothing was read again

    level(8).SaveState(LockState::Lock, false);
    // A thousand is far more than there are levels. It opens level 8, but doesn't turn the open
    // level 7 into a won one.
    ItemManager::instance->AddItem(ItemID::GameLevel, 1000);
    CHECK(states() == "WWWWWWOO");
    CHECK(story == "loaded ");
    level(3).SaveState(LockState::Open);  // behind the count: it stays
    // 6 + 1000: opening a level that lies behind the count takes nothing from it.
    CHECK(owned(ItemID::GameLevel) == 1006);
}

TEST_CASE_FIXTURE(LevelMapFixture, "damaged rows are left out or told, and the map goes on") {
    // Drops what loading the fixture's own tables may have told.
    log.lines.clear();
    // Level 1 comes twice, level 4 has a cost below zero, and level 2 names things that other
    // tables lack. Only the bad cost leaves a row out; with the second row for 1 dropped, three
    // levels remain.
    levels({row(1), row(3), row(1), "<levelID>4</levelID><levelcost>-5</levelcost>",
            "<levelID>2</levelID><bigLevelId>7</bigLevelId><missionString>1,x,,99</missionString><levelGift>3</levelGift><vipRewardIds>#1,50</"
            "vipRewardIds>"});
    // Pieces that are no numbers are skipped. 99 is a number and stays, though no mission has it;
    // the log tells of it.
    CHECK(level(2).unDoneMissionIds == std::vector{1, 99});
    // The # parts the lists, so one at the start leaves an empty first list.
    CHECK(level(2).vipRewardIds == std::vector<std::vector<int>>{{}, {1, 50}});
    CHECK(!all.GetLittleLevelData(LevelId(4)));
    CHECK(!all.GetLittleLevelData(LevelId(8)));
    CHECK(all.getLevelLength() == 3);
    std::string told;
    // Cuts off what stands before the table's name. A line without that name would throw here and
    // fail the test.
    for (const std::string& line : log.lines)
        told += line.substr(line.find("littleLevel")) + "\n";
    CHECK(told
          == "littleLevel.xml:1: LittleConfigTmp \"4\" is left out: levelcost is \"-5\"\n"
             "littleLevel: two rows have the key 1\n"
             "littleLevel 2: missionString names 99, which MissionConfig lacks\n"
             "littleLevel 2: vipRewardIds names 50, which DropConfig lacks\n"
             "littleLevel 2: levelGift names 3, which GiftConfig lacks\n"
             "littleLevel 2: bigLevelId names 7, which biglevel lacks\n");
}

TEST_CASE_FIXTURE(LevelMapFixture, "levels are opened in bulk from the counted ones on") {
    ModelLevel_Interface::setCurComplevelId(3, 0);
    CHECK(states() == "OOOCCCCC");
    // 149 is far beyond the eight levels and must open nothing.
    ModelLevel_Interface::setCurComplevelId(149, 0);
    ModelLevel_ReadDatas::SaveLevelUnlockBy(1);
    CHECK(states() == "OOOCCCCC");
    // The third level is the first of those counted, so 1 reaches no further than it, while 3
    // covers levels 3, 4 and 5.
    ModelLevel_ReadDatas::SaveLevelUnlockBy(3);
    CHECK(states() == "OOOOOCCC");
}

TEST_CASE_FIXTURE(LevelMapFixture, "a level behind a won one is locked until the stars suffice") {
    open(4);
    // With level 4 still open there is nothing to do. Once it is won, level 5 is next, but it asks
    // for 6 stars and none were saved: it becomes locked, not open.
    ModelLevel_ReadDatas::RefreshCurLevelState(4, all.littleDatas());
    CHECK(states() == "WWWOCCCC");
    level(4).SaveState(LockState::Complete);
    ModelLevel_ReadDatas::RefreshCurLevelState(4, all.littleDatas());
    CHECK(states() == "WWWWLCCC");
    ModelLevel_Interface::AddStars(6);
    // Stars alone don't open the level; its state is worked out again in this call.
    ModelLevel_ReadDatas::RefreshCurLevelState(4, all.littleDatas());
    CHECK(states() == "WWWWOCCC");
}

TEST_CASE_FIXTURE(LevelMapFixture, "the first record of an id is kept, and a chapter without levels can be dropped") {
    DatasClass data;
    CHECK(data.AddBigLevelData({1, "草原"}));
    CHECK(!data.AddBigLevelData({1, "雪山"}));
    CHECK(data.AddBigLevelData({2, "雪山"}));
    CHECK(data.AddLittleLevelData(level(1)));
    CHECK(!data.AddLittleLevelData(level(1)));
    // Chapter 2 was accepted but has no level, so the check removes it.
    data.checkData();
    CHECK(data.bigLevelShowDatas() == std::vector{1});
    CHECK(data.GetBigLevelData(1)->levelName == "草原");
}

// The server ends an event by leaving its place out.
TEST_CASE_FIXTURE(GameFixture, "an update may take special levels from the map") {
    // Set before the first reading. The case uses GameFixture, since the small map has no special
    // levels that could be taken away.
    Tables::current().checksDownloads = true;
    const LevelRules rules;
    ModelLevel_ReadDatas::Initialize();
    const auto places = [] { return ModelLevel_ReadDatas::Alldata->levelSpecialData.rows().size(); };
    // With one place from the start, the check at the end would prove nothing.
    REQUIRE(places() > 1);
    files.write(FileUtil::downloaded("ModelLevelSepcialData"),
                "<ArrayOfModelLevel_SpecialData><ModelLevel_SpecialData><levelId>6</levelId><typeId>1</typeId><enterLevelId>-2</enterLevelId>"
                "</ModelLevel_SpecialData></ArrayOfModelLevel_SpecialData>");
    FileUtil::ReloadConfig("ModelLevelSepcialData");
    CHECK(places() == 1);
}
