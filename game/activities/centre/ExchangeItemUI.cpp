#include "game/activities/centre/ExchangeItemUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Sprite.h"
#include "game/activities/Celebration.h"
#include "game/core/ItemManager.h"
#include "game/core/StrayTaps.h"
#include "game/core/Tips.h"
#include "game/dialogs/NoticeUI.h"
#include "game/ui/kit/ItemSlot.h"

void ExchangeItemUI::bindData(const ExchangeItem& data) {
    bindItem = data;
    reward->show(data.rewardItemId);
    labReward->setText(ItemManager::instance->GetItem(data.rewardItemId).name);
    spLogo->setPicture(ItemManager::instance->GetItem(data.itemId).spriteName);
    Refresh();
}

void ExchangeItemUI::Refresh() {
    const int have = ItemManager::instance->count(bindItem.itemId);
    const PetId wanted = bindItem.neededFor();
    labNeed->setText(wanted ? "留着召唤" + ItemManager::instance->GetItem(wanted.value).name : "");
    btnExchange->setText(bindItem.isOwnedWeapon() ? "已拥有" : "兑换");
    btnExchange->setPicture(bindItem.isPossible() ? "btn_green" : "btn_grey");
    spProgress->setValue(float(have) / float(bindItem.amount));
    labProgress->setText(textOf("{}/{}", have, bindItem.amount));
}

// A full set that calls a pet must not go for a small thing by accident.
void ExchangeItemUI::View() {
    const PetId wanted = bindItem.neededFor();
    if (!wanted || !bindItem.isPossible())
        return exchange();
    const std::string& name = ItemManager::instance->GetItem(wanted.value).name;
    NoticeUI::Show({this, &ExchangeItemUI::OnConfirmed}, {NoticePanelType::DoubleButton, textOf("这些碎片还能召唤{}，\n真的要换掉吗？", name)},
                   "兑 换");
}
void ExchangeItemUI::exchange() {
    switch (bindItem.exchange()) {
    case ExchangeItem::Owned: return Tips::show("已拥有");
    case ExchangeItem::TooFew: return Tips::show("数量不足");
    case ExchangeItem::Exchanged: Celebration::burst(reward->node()); StrayTaps::ignoreHere();
    }
}

void ExchangeItemUI::describe(Description<ExchangeItemUI>& d) {
    CHILDREN(d, reward, labReward, labNeed, labProgress, spProgress, btnExchange);
    d.child("fragment", &ExchangeItemUI::spLogo);
    MESSAGES(d, View);
}
