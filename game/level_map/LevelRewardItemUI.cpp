#include "game/level_map/LevelRewardItemUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/ui/UIManager.h"

static constexpr float ITEM_WIDTH = 160;
static constexpr float ROW_WIDTH = 620, MOST_SCALE = 1.25f;                       // few rewards are shown larger, many smaller
static constexpr float FIRST_AFTER = 0.15f, NEXT_AFTER = 0.12f, SPRINGS = 0.32f;  // seconds

void LevelRewardItemUI::layOut(Node& container, const std::vector<DropItem>& rewards) {
    for (Node& cell : container.children())
        cell.destroy();
    const float count = float(rewards.size());
    container.setLocalScale(min(ROW_WIDTH / (max(count, 1.0f) * ITEM_WIDTH), MOST_SCALE));
    float place = 0;
    for (const DropItem& reward : rewards) {
        LevelRewardItemUI& cell = *Templates::current().copy("screens/level_map/parts/reward_cell", container)->component<LevelRewardItemUI>();
        cell.ItemSlot::show(reward.Item_ID);
        cell.Show(pictureOf(reward), reward.Item_num, {(place - (count - 1) / 2) * ITEM_WIDTH, 0, 0});
        cell.node().setLocalScale(0);
        ScaleTween::begin(cell.node(), {1, 1, 1}, SPRINGS, Ease::OutBack, FIRST_AFTER + place * NEXT_AFTER);
        ++place;
    }
}
std::string LevelRewardItemUI::pictureOf(const DropItem& reward) {
    return reward.Item_ID == ItemID::Coin ? "shop_2" : ItemManager::instance->GetItem(reward.Item_ID).spriteName;
}
void LevelRewardItemUI::Show(std::string_view spriteName, int nums, Vec3 pos) {
    node().setLocalPosition(pos);
    node().setActive(true);
    spLogo->setPicture(spriteName);
    setCountText(textOf("X{}", nums));
}
void LevelRewardItemUI::tell(const std::vector<DropItem>& granted, float y) {
    std::string tip;
    for (const DropItem& reward : granted)
        tip += textOf("{}获得{} x {}", tip.empty() ? "" : "\n", ItemManager::instance->GetItem(reward.Item_ID).name, reward.Item_num);
    if (!tip.empty())
        UIManager::instance->showAlertTipAt(tip, y);
}
void LevelRewardItemUI::describe(Description<LevelRewardItemUI>& d) { d.plain(); }
