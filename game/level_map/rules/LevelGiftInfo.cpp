#include "game/level_map/rules/LevelGiftInfo.h"
#include "engine/scene/Description.h"

void GiftConfigTmp::describe(Description<GiftConfigTmp>& d) {
    d.field("giftId", &GiftConfigTmp::giftId).field("type", &GiftConfigTmp::type).field("pageType", &GiftConfigTmp::pageType)
        .field("showMsg", &GiftConfigTmp::showMsg).field("rewardIds", &GiftConfigTmp::rewardIds).field("isGuide", &GiftConfigTmp::isGuide);
}
