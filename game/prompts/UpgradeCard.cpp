#include "game/prompts/UpgradeCard.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/shop/Improvement.h"

static constexpr float ROW = 64;  // units from one to the next
static constexpr float FLASH_SIZE = 1.6f, FLASH_TIME = 0.4f;

static void showGain(Node& row, const Improvement::Gain& gain) {
    const bool changes = !gain.next.empty() && gain.next != gain.now;
    row.child("icon")->component<Sprite>()->setPicture(gain.picture);
    row.child("what")->component<Label>()->setText(gain.what);
    row.child("now")->component<Label>()->setText(gain.now.empty() ? "无" : gain.now);
    row.child("next")->setActive(changes);
    row.child("next/value")->component<Label>()->setText(gain.next);
}

void UpgradeCard::show(const Improvement& it) {
    labName->setText(ItemManager::instance->GetItem(it.itemId).name);
    labLevel->setText(!it.owned ? "未解锁" : it.highest > 0 ? textOf("等级 {}/{}", it.level, it.highest) : "");
    clicks->node().setActive(it.clicksNeeded > 0);
    clicks->setValue(float(it.clicks) / float(max(it.clicksNeeded, 1)));
    labClicks->setText(textOf("{}/{}", it.clicks, it.clicksNeeded));

    std::size_t place = 0;
    for (Node& row : gains->children()) {
        row.setActive(place < it.gains.size());
        if (row.active()) {
            row.setLocalPosition({0, ROW * (float(it.gains.size() - 1) / 2 - float(place)), 0});
            showGain(row, it.gains[place]);
        }
        ++place;
    }
}

static void flashNode(Node& node) {
    node.setLocalScale(FLASH_SIZE);
    ScaleTween::begin(node, {1, 1, 1}, FLASH_TIME, Ease::OutBack);
}
void UpgradeCard::flash() {
    flashNode(labLevel->node());
    for (Node& row : gains->children())
        flashNode(*row.child("now"));
}

void UpgradeCard::describe(Description<UpgradeCard>& d) { CHILDREN(d, labName, labLevel, labClicks, clicks, gains); }
