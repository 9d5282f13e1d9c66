/*
 * Walks through the levels and the special levels and looks up the ids they name in the other
 * tables. A miss is only logged: nothing is changed or stopped, so one call reports all the misses
 * it finds. Most lists go through look(), while single references are tested where they are read.
 */
#include "game/level_map/rules/LevelCheck.h"
#include "engine/base/Logging.h"
#include "game/level_map/rules/DatasClass.h"

// `in`, `row` and `field` say where the reference stands, `table` where its target should be. An
// id that is listed twice is reported twice.
template <class T> static void look(const Table<T>& table, const std::vector<int>& ids, const char* in, int row, const char* field) {
    for (const int id : ids)
        if (!table.row(id))
            logWarning("{} {}: {} names {}, which {} lacks", in, row, field, id, table.name);
}

static void checkLevel(const DatasClass& data, const LittleLevelData& level) {
    const auto among = [&](const auto& table, const std::vector<int>& ids, const char* field) { look(table, ids, "littleLevel", level.id, field); };
    among(data.MissionList, level.unDoneMissionIds, "missionString");
    among(data.conditions, level.levelConditionsIds, "condition");
    among(data.DropLists, level.curDropItemIds, "droplist");
    static constexpr const char* REWARDS[] = {"star1RewardIds", "star2RewardIds", "star3RewardIds"};
    // Stars count from 0 here, so levelRewardIds[0] is reported as star1RewardIds.
    for (int star = 0; star < 3; ++star)
        among(data.DropLists, level.levelRewardIds[std::size_t(star)], REWARDS[star]);
    // All groups are reported under the same field name, so the message doesn't tell which VIP
    // level is meant.
    for (const std::vector<int>& group : level.vipRewardIds)
        among(data.DropLists, group, "vipRewardIds");
    // The drops of a gift are checked once for each level that names it. A levelGift of 0 or less
    // that finds no row means no gift and isn't reported.
    if (const Row<LevelGiftInfo> gift = data.GetGiftInfo(level.levelGift))
        look(data.DropLists, gift->rewardIds, "GiftConfig", gift->giftId, "rewardIds");
    else if (level.levelGift > 0)
        logWarning("littleLevel {}: levelGift names {}, which GiftConfig lacks", level.id, level.levelGift);
    if (level.id > 0 && !data.GetBigLevelData(level.bigLevelId))
        logWarning("littleLevel {}: bigLevelId names {}, which biglevel lacks", level.id, level.bigLevelId);
    // LevelResult opens the level whose id is one higher. Without a level 7, a win of level 6
    // would open nothing, and level 8 would not be reached that way. Level 1 needs none before it.
    if (level.id > 1 && !data.GetLittleLevelData(LevelId(level.id - 1)))
        logWarning("littleLevel {}: levelID: there is no level before it", level.id);
}

void checkLevels(const DatasClass& data) {
    for (const LittleLevelData* level : data.littleDatas())
        checkLevel(data, *level);
    // Both ids of a special row must be levels: its own and the one in enterLevelId.
    for (const ModelLevel_SpecialData& special : data.levelSpecialData.rows()) {
        if (!data.GetLittleLevelData(LevelId(special.levelId)))
            logWarning("ModelLevelSepcialData {}: levelId is no level", special.levelId);
        if (!data.GetLittleLevelData(LevelId(special.enterLevelId)))
            logWarning("ModelLevelSepcialData {}: enterLevelId names {}, which littleLevel lacks", special.levelId, special.enterLevelId);
    }
}
