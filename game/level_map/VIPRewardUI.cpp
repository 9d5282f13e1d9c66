/*
 * Fills a panel with a VIP level's extra drops for one level and, when TarnellSDK::UseValidateUI()
 * is true, folds that panel out of its window on creation.
 */
#include "game/level_map/VIPRewardUI.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "game/level_map/LevelDropItemUI.h"
#include "game/level_map/rules/LevelResult.h"
#include "game/sdk/TarnellSDK.h"
#include "game/vip/rules/VipManager.h"

static constexpr float HEIGHT = 116;

void VIPRewardUI::created() {
    if (!TarnellSDK::UseValidateUI() || !back)
        return;
    node().setActive(false);
    // The upper edge is fixed, so losing 116 lifts the lower edge by 116: lower must rise as much,
    // and whole sinks by half, 58, to stay centred.
    back->size.y -= HEIGHT;
    lower->move({0, HEIGHT, 0});
    whole->move({0, -HEIGHT / 2, 0});
}
void VIPRewardUI::show(const LittleLevelData& level, int vipLevel, bool forSale) {
    const VipManager& vip = VipManager::current();
    vipName->setText(vip.getVIPNameByLevel(vipLevel) + "额外奖励");
    const std::vector<DropItem> drops = LevelResult::vipRewards(level, vipLevel);
    for (const DropItem& drop : drops)
        logDetail("VIP礼物的ID是：{}", drop.Item_Index);
    LevelDropItemUI::fill(*vipRewards, drops, "X");
    vipButton->setActive(forSale);
    // The price belongs to the level above the player's own, whichever vipLevel is shown.
    vipButton->component<Button>()->setText(textOf("{}元 购买", vip.getVIPShowMessage(vip.getVipLevel() + 1).price));
}
void VIPRewardUI::describe(Description<VIPRewardUI>& d) {
    CHILDREN(d, vipName, vipRewards, vipButton);
    FIELDS(d, back, lower, whole);
}
