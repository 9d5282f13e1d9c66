#include "game/activities/centre/ExchangeItemUI.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Sprite.h"
#include "game/activities/Celebration.h"
#include "game/activities/centre/ExchangeUI.h"
#include "game/core/ItemManager.h"
#include "game/core/Tips.h"
#include "game/events/rules/WantedPet.h"
#include "game/pets/rules/OpenEggConfig.h"
#include "game/ui/kit/ItemSlot.h"

// Fragments that can still call a pet are worth more than what they are exchanged for.
static std::string needOf(int fragment) {
    for (const PetId pet : WantedPet::missing())
        if (WantedPet::eggFor(pet).fragmentId == fragment)
            return "留着召唤" + ItemManager::instance->GetItem(pet.value).name;
    return {};
}

void ExchangeItemUI::bindData(const ExchangeItem& data) {
    bindItem = data;
    reward->show(data.rewardItemId);
    labReward->setText(ItemManager::instance->GetItem(data.rewardItemId).name);
    spLogo->setPicture(ItemManager::instance->GetItem(data.itemId).spriteName);
    Refresh();
}

void ExchangeItemUI::Refresh() {
    const int have = ItemManager::instance->count(bindItem.itemId);
    labNeed->setText(needOf(bindItem.itemId));
    btnExchange->setText(bindItem.isOwnedWeapon() ? "已拥有" : "兑换");
    btnExchange->setPicture(have >= bindItem.amount && !bindItem.isOwnedWeapon() ? "btn_green" : "btn_grey");
    spProgress->setValue(float(have) / float(bindItem.amount));
    labProgress->setText(textOf("{}/{}", have, bindItem.amount));
}

void ExchangeItemUI::View() {
    const ExchangeItem::Outcome outcome = bindItem.exchange();
    if (outcome != ExchangeItem::Exchanged)
        return Tips::show(outcome == ExchangeItem::Owned ? "已拥有" : "数量不足");
    Celebration::burst(reward->node());
    ExchangeUI::instance->Refresh();
}

void ExchangeItemUI::describe(Description<ExchangeItemUI>& d) {
    CHILDREN(d, reward, labReward, labNeed, labProgress, spProgress, btnExchange);
    d.child("fragment", &ExchangeItemUI::spLogo);
    MESSAGES(d, View);
}
