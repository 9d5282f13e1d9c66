/*
 * Names the columns of a level row for its Description; lists of ids stay text until
 * LittleLevelData::parse splits them into numbers.
 */
#include "game/level_map/rules/LittleConfigTmp.h"
#include "engine/scene/Description.h"

void LittleConfigTmp::describe(Description<LittleConfigTmp>& d) {
    FIELDS(d, levelID, levelName, levelcost, levelDifficult, condition, missionString, droplist, star1RewardIds, star2RewardIds, star3RewardIds,
           levelOpenCondition, levelGift, bigLevelId, noticeUpgradeTypes, minRoleLevel, minWeaponLevel, minFailedTime, minPetLevel,
           rateToNoteAtFistTimes, spriteName, vipRewardIds);
}
