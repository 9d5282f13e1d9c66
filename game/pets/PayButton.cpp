#include "game/pets/PayButton.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/pets/rules/PetManager.h"
#include "game/shop/PriceTag.h"
#include "game/ui/kit/CentredRow.h"

void PayButton::created() { GameEventDispatcher::addListener(this, &PayButton::OnItemCountChange); }

void PayButton::show(const PayConfigItem& price, const std::string& word) {
    fragmentItem = price.buyInFragmentId;
    fragmentCount = price.priceInFragment;
    if (price.priceInCoin > 0)
        showPrice(ItemID::Coin, price.priceInCoin, word);
    else if (price.priceInDiamond > 0)
        showPrice(ItemID::Diamond, price.priceInDiamond, word);
    else if (isMoney(price))
        showWord(word);
    else if (price.buyInFragmentId > 0)
        showPrice(price.buyInFragmentId, price.priceInFragment);
    else
        showWord("免 费");
}
void PayButton::showWord(const std::string& word) {
    labSingle->setText(word);
    labSingle->node().setActive(true);
    for (Node* unused : {&labPay1->node(), &spPay1->node(), &labPayAnnotate->node(), &*rlPay2})
        unused->setActive(false);
    face->layOut();
}
void PayButton::showPrice(int itemId, int count, const std::string& word) {
    priceItem = itemId;
    priceCount = count;
    spPay1->setPicture(ItemManager::instance->GetItem(itemId).spriteName);
    labPay1->setText(word.empty() ? textOf("{}", count) : textOf("{} {}", count, word));
    showWhetherShort();
    spPay1->node().setActive(true);
    labPay1->node().setActive(true);
    for (Node* unused : {&labSingle->node(), &labPayAnnotate->node(), &*rlPay2})
        unused->setActive(false);
    face->layOut();
}

void PayButton::showWhetherShort() {
    const bool fragments = fragmentCount > 0 && ItemManager::instance->count(fragmentItem) >= fragmentCount;
    labPay1->colour = PriceTag::colourOf(priceItem, fragments ? 0 : priceCount);
}

void PayButton::showFragmentRow(const PayConfigItem& price) {
    rlPay2->setActive(price.buyInFragmentId > 0 && (price.priceInCoin > 0 || price.priceInDiamond > 0 || price.priceInMoney > 0));
    if (!rlPay2->active())
        return;
    spPay2->setPicture(ItemManager::instance->GetItem(price.buyInFragmentId).spriteName);
    labPay2->setText(textOf("{}", price.priceInFragment));
}
void PayButton::showMoneyNote(float yuan) { PetManager::mInf->TryShowPaymentNote(*labPayAnnotate, yuan); }

void PayButton::describe(Description<PayButton>& d) { CHILDREN(d, face, labPay1, labSingle, labPay2, labPayAnnotate, spPay1, spPay2, rlPay2); }
