/*
 * Turns a row of "GiftConfig" into the form the rules work with: the text of drop ids becomes a
 * list of numbers, and isGuide a bool that is true only for 1.
 */
#include "game/level_map/rules/LevelGiftInfo.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"

LevelGiftInfo::LevelGiftInfo(const GiftConfigTmp& row)
    : giftId(row.giftId), type(row.type), pageId(row.pageType), showMsg(row.showMsg), isGuid(row.isGuide == 1) {
    // Parts that don't give a positive number are left out: "12,0,7" gives 12 and 7.
    for (const std::string_view part : Parts(row.rewardIds, ','))
        if (const int drop = intOf(part); drop > 0)
            rewardIds.push_back(drop);
}
void GiftConfigTmp::describe(Description<GiftConfigTmp>& d) { FIELDS(d, giftId, type, pageType, showMsg, rewardIds, isGuide); }
void LevelGiftInfo::describe(Description<LevelGiftInfo>& d) { FIELDS(d, giftId, type, pageId, showMsg, rewardIds, isGuid); }
