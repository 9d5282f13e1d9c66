/*
 * Reads packaged tables as raw rows, turns them into the structures the game works with, and
 * writes those out through FileUtil. The two Parse methods convert whole tables; the other two
 * write samples, whose names carry a suffix that sets them apart from the real tables.
 */
#include "game/level_map/rules/ConfigParser.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "game/core/FileUtil.h"
#include "game/level_map/rules/LevelGiftInfo.h"
#include "game/level_map/rules/LittleConfigTmp.h"
#include "game/level_map/rules/LittleLevelData.h"

static constexpr const char* SAMPLE = "_smaple";

// If the path yields no rows, the callers write an empty table.
template <class Row> static std::vector<Row> readRows(const std::string& path) {
    std::vector<Row> rows;
    FileUtil::getResourceAtPath(path, rows);
    logInfo("read : {}", rows.size());
    return rows;
}

void ConfigParser::ParseGiftConfig() {
    std::vector<LevelGiftInfo> gifts;
    for (const GiftConfigTmp& row : readRows<GiftConfigTmp>(giftConfigPath)) {
        logInfo("read : {}__{}", row.giftId, row.rewardIds);
        LevelGiftInfo& gift = gifts.emplace_back(row);
        gift.rewardIds.clear();  // unlike the loader, the converter keeps an id of 0
        // An entry that can't be read as a number counts as -1 and is left out like a negative
        // one, so "4,-2,0" leaves 4 and 0.
        for (const std::string_view entry : Parts(row.rewardIds, ','))
            if (const int id = intOf(entry, -1); id >= 0) {
                logInfo("id : {}", entry);
                gift.rewardIds.push_back(id);
            }
    }
    FileUtil::writeConfigToFile(giftConfigName, gifts, false);
}

void ConfigParser::ParseLittleLevelConfig() {
    std::vector<LittleLevelData> levels;
    // Parses in place; the flag is true here and false when DatasClass loads its levels.
    for (const LittleConfigTmp& row : readRows<LittleConfigTmp>(littleLevelConfigPath))
        levels.emplace_back().parse(row, true);
    FileUtil::writeConfigToFile(littleLevelConfigName, levels, false);
}

void ConfigParser::CreateSampleGiftConfig() {
    const std::vector<GiftConfigTmp> rows = {{1, LevelGiftInfo::TYPE_NORMAL, -1, "哇，好多大礼啊~~~", "1,2,3", 1},
                                             {2, LevelGiftInfo::TYPE_NORMAL, -1, "哇，好多大礼啊~~~", "2,3", 1},
                                             {3, LevelGiftInfo::TYPE_GO_PAGE, 1, "这是小骑士的武器！", "34", 1}};
    // The name is fixed here and doesn't follow giftConfigName.
    FileUtil::writeConfigToFile(std::string("GiftConfig") + SAMPLE, rows, false);
}

// Overwrites the hint columns of each row and leaves the others as loaded. The rows come by value,
// so this changes its own copy.
void ConfigParser::OnLittleDataLoadResult(std::vector<LittleConfigTmp> rows, bool) {
    for (LittleConfigTmp& row : rows) {
        row.minRoleLevel = row.minWeaponLevel = 3;
        row.minFailedTime = 4;
        row.spriteName = "coin";
        row.noticeUpgradeTypes = "1,2,3,4,5";
    }
    FileUtil::writeConfigToFile(littleLevelConfigName + SAMPLE, rows, false);
}

void ConfigParser::describe(Description<ConfigParser>& d) {
    FIELDS(d, giftConfigName, littleLevelConfigName, giftConfigPath, littleLevelConfigPath);
    MESSAGES(d, ParseGiftConfig, ParseLittleLevelConfig, CreateSampleGiftConfig);
}
