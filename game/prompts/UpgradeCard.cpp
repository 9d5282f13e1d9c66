#include "game/prompts/UpgradeCard.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/ScaleTween.h"
#include "game/core/ItemManager.h"
#include "game/shop/Improvement.h"

static constexpr float FLASH_SIZE = 1.6f, FLASH_TIME = 0.4f;

void UpgradeCard::show(const Improvement& it) {
    labName->setText(ItemManager::instance->GetItem(it.itemId).name);
    labLevel->setText(!it.owned ? "未解锁" : it.highest > 0 ? textOf("等级 {}/{}", it.level, it.highest) : "");
    clicks->node().setActive(it.clicksNeeded > 0);
    clicks->setValue(float(it.clicks) / float(max(it.clicksNeeded, 1)));
    labClicks->setText(textOf("{}/{}", it.clicks, it.clicksNeeded));
    gains->show(it.gains);
}

void UpgradeCard::flash() {
    labLevel->node().setLocalScale(FLASH_SIZE);
    ScaleTween::begin(labLevel->node(), {1, 1, 1}, FLASH_TIME, Ease::OutBack);
    gains->flash();
}

void UpgradeCard::describe(Description<UpgradeCard>& d) { CHILDREN(d, labName, labLevel, labClicks, clicks, gains); }
