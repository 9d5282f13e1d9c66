/*
 * Writes configuration with ConfigParser and reads it back through Table, so writer and reader are
 * held to one format. The empty vectors handed to the tables can't supply a row, which means that
 * what is found must have been written.
 */
#include "game/level_map/rules/ConfigParser.h"
#include "engine/data/Table.h"
#include "game/core/FileUtil.h"
#include "game/level_map/rules/LevelGiftInfo.h"
#include "game/level_map/rules/LittleConfigTmp.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(GameFixture, "the converter's sample tables can be read back") {
    ConfigParser parser;
    parser.CreateSampleGiftConfig();
    const std::vector<GiftConfigTmp> noGifts;
    const Table<GiftConfigTmp> gifts{"GiftConfig_smaple", noGifts};
    REQUIRE(gifts.rows().size() == 3);
    CHECK(LevelGiftInfo(gifts.rows()[1]).rewardIds == std::vector{2, 3});

    parser.OnLittleDataLoadResult({{.levelID = 7}}, false);
    const std::vector<LittleConfigTmp> noLevels;
    const Table<LittleConfigTmp> levels{"littleLevel_smaple", noLevels};
    // 7 was passed in, 4 was not: a field that the caller leaves out must get its value on the
    // way.
    CHECK(levels.record()->levelID == 7);
    CHECK(levels.record()->minFailedTime == 4);
}

TEST_CASE_FIXTURE(GameFixture, "the converter leaves out rewards that are no numbers") {
    // Of the four pieces between the commas, 0 and 7 stay; gold and the empty last piece go. The 0
    // matters: it is a number, not a failed reading.
    files.write("files/gifts.xml", "<ArrayOfGiftConfigTmp><GiftConfigTmp><giftId>4</giftId><rewardIds>0,gold,7,</rewardIds></GiftConfigTmp>"
                                   "</ArrayOfGiftConfigTmp>");
    ConfigParser parser;
    parser.giftConfigName = "converted";
    parser.giftConfigPath = "files/gifts.xml";
    parser.ParseGiftConfig();
    const std::vector<LevelGiftInfo> none;
    const Table<LevelGiftInfo> gifts{"converted", none};
    REQUIRE(gifts.rows().size() == 1);
    CHECK(gifts.rows()[0].rewardIds == std::vector{0, 7});
}
