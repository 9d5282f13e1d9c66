#include "game/level_map/rules/LittleConfigTmp.h"
#include "engine/scene/Description.h"

void LittleConfigTmp::describe(Description<LittleConfigTmp>& d) {
    d.field("levelID", &LittleConfigTmp::levelID).field("levelName", &LittleConfigTmp::levelName).field("levelcost", &LittleConfigTmp::levelcost)
        .field("levelDifficult", &LittleConfigTmp::levelDifficult).field("condition", &LittleConfigTmp::condition)
        .field("missionString", &LittleConfigTmp::missionString).field("droplist", &LittleConfigTmp::droplist)
        .field("star1RewardIds", &LittleConfigTmp::star1RewardIds).field("star2RewardIds", &LittleConfigTmp::star2RewardIds)
        .field("star3RewardIds", &LittleConfigTmp::star3RewardIds).field("levelOpenCondition", &LittleConfigTmp::levelOpenCondition)
        .field("levelGift", &LittleConfigTmp::levelGift).field("bigLevelId", &LittleConfigTmp::bigLevelId)
        .field("noticeUpgradeTypes", &LittleConfigTmp::noticeUpgradeTypes).field("minRoleLevel", &LittleConfigTmp::minRoleLevel)
        .field("minWeaponLevel", &LittleConfigTmp::minWeaponLevel).field("minFailedTime", &LittleConfigTmp::minFailedTime)
        .field("minPetLevel", &LittleConfigTmp::minPetLevel).field("rateToNoteAtFistTimes", &LittleConfigTmp::rateToNoteAtFistTimes)
        .field("spriteName", &LittleConfigTmp::spriteName).field("vipRewardIds", &LittleConfigTmp::vipRewardIds);
}
