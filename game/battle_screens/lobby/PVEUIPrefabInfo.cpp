/*
 * Draws a lobby card and passes its taps on. Show() stores the record and the guide's state, and
 * ReFalshUI() builds the card from these and the lobby's item table. Prices and taps both go
 * through UIPVESelect::instance, so the lobby must exist before a card is shown.
 */
#include "game/battle_screens/lobby/PVEUIPrefabInfo.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/battle_screens/UIPVESelect.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigItem.h"
#include "game/shop/PriceTag.h"
#include "game/ui/kit/CentredRow.h"
#include "game/ui/kit/PipRow.h"

namespace {
struct Look {
    const char *words, *button, *frame;
};
}  // namespace
// The state's number is the index here, so the order must follow the enum.
static constexpr Look LOOKS[] = {  // by PveUISelectState
    {"助战", "btn_green", "slot_4"},
    {"出战", "btn_yellow", "slot_5"},
    {"已出战", "btn_grey", "slot_3"}};

static constexpr Vec3 ALONE{0, 4, 0}, BELOW_PRICE{0, -20, 0};                   // the word on the button
static constexpr Colour KNOWN{0.12f, 0.31f, 0.64f}, LOCKED{0.5f, 0.5f, 0.52f};  // the strength

// Coins win over diamonds, and diamonds over money. The text of a coin or diamond price must stay
// a bare number, since SetPrice() reads it back to choose the colour. Money has type 0 and its
// unit in the text, so 6 becomes "6元".
PVEUIPrefabInfo::PayType PVEUIPrefabInfo::GetPayType(Row<PayConfigItem> payConfig) {
    if (!payConfig)
        return {};
    if (payConfig->priceInCoin > 0)
        return {ItemID::Coin, textOf("{}", payConfig->priceInCoin)};
    if (payConfig->priceInDiamond > 0)
        return {ItemID::Diamond, textOf("{}", payConfig->priceInDiamond)};
    return {0, payConfig->priceInMoney > 0 ? textOf("{:g}元", payConfig->priceInMoney) : ""};
}

// Heroes are compared with the lobby's TeachHeroId, pets with the constant here. Outside the guide
// this is false for both.
bool PVEUIPrefabInfo::isLent() const { return isNeedShowFinger && mySelf.Id == (isHero() ? UIPVESelect::instance->TeachHeroId : teachHeroPetIndex); }

void PVEUIPrefabInfo::Show(const UIPrefabInfoShow& record, bool isTeach) {
    mySelf = record;
    isNeedShowFinger = isTeach;
    // isLent() reads both members set above, so they must come first.
    teachFinger->setActive(isLent());
    ReFalshUI();
}

void PVEUIPrefabInfo::ReFalshUI() {
    const PVEItem myItem = UIPVESelect::instance->itemOf(mySelf.Id);
    const Look& look = LOOKS[int(mySelf.curState)];
    // Hidden first, since a card may have shown a price before it was owned. SetPrice() brings it
    // back where there is one.
    price->node().setActive(false);
    if (mySelf.curState == PveUISelectState::助战)
        SetPrice();
    labelName->setText(myItem.name);
    labelState->setText(look.words);
    // This depends on whether SetPrice() has just shown the price, so it can't move above that
    // call.
    labelState->node().setLocalPosition(price->node().active() ? BELOW_PRICE : ALONE);
    btnChoose->setPicture(look.button);
    frame->setPicture(look.frame);
    fight->setText(mySelf.fight < 1 ? "战斗力:未解锁" : textOf("战斗力:{}", mySelf.fight));
    fight->colour = mySelf.fight < 1 ? LOCKED : KNOWN;
    SetStarGroup(intOf(myItem.starNum));
    icon->setPicture(myItem.spriteName);
}

void PVEUIPrefabInfo::SetPrice() {
    // During the guide the real price is left out: the lent card says it is free, and the others
    // show no price.
    const PayType pay = isNeedShowFinger ? PayType{0, isLent() ? "免费" : ""} : GetPayType(UIPVESelect::unlockPriceOf(mySelf.type, mySelf.Id));
    price->node().setActive(!pay.text.empty());
    priceIcon->setPicture(pay.type == ItemID::Coin ? "coin" : pay.type == ItemID::Diamond ? "demon" : "");
    labelPrice->setText(pay.text);
    labelPrice->colour = PriceTag::colourOf(pay.type, pay.type ? intOf(pay.text) : 0);
    priceIcon->node().setActive(pay.type);
    // Last, when the text and the icon's visibility are settled.
    price->layOut();
}

void PVEUIPrefabInfo::SetStarGroup(int num) { starContains->setValue(num); }

void PVEUIPrefabInfo::OnUnlockClick() {
    UIPVESelect& lobby = *UIPVESelect::instance;
    // In the guide a tap never reaches the purchase: the lent card calls the teaching handler, and
    // the others do nothing.
    if (!isNeedShowFinger)
        isHero() ? lobby.OnClickUnlockHero(mySelf.Id) : lobby.OnClickUnlockPet(mySelf.Id);
    else if (isLent())
        isHero() ? lobby.OnClickTeachHero(mySelf.Id) : lobby.OnClickTeachPet(mySelf.Id);
}

void PVEUIPrefabInfo::describe(Description<PVEUIPrefabInfo>& d) {
    CHILDREN(d, icon, frame, priceIcon, labelName, labelState, fight, labelPrice, starContains, btnChoose, price, teachFinger);
    MESSAGES(d, OnUnlockClick);
}
