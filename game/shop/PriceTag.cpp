/*
 * Shows one price out of the several that a row may hold, as a logo and a figure. Whichever show
 * is called, the item and count end up stored, so that a later change of the player's items can
 * recolour the figure.
 */
#include "game/shop/PriceTag.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigItem.h"

static constexpr Colour ENOUGH{1, 1, 1}, TOO_LITTLE{1, 0.47f, 0.42f};

void PriceTag::created() { GameEventDispatcher::addListener(this, &PriceTag::OnItemCountChange); }

void PriceTag::show(Row<PayConfigItem> price) {
    if (!price)
        return hide();
    const bool currency = price->priceInCoin > 0 || price->priceInDiamond > 0;
    // Fragments come first if the player has enough of them or there is no other currency. At 10
    // fragments or 500 coins, a player with 7 fragments sees 500 coins.
    if (price->priceInFragment > 0 && (!currency || ItemManager::instance->count(price->buyInFragmentId) >= price->priceInFragment))
        return show(price->buyInFragmentId, price->priceInFragment);
    // Coins win where a row has both prices.
    const bool diamonds = currency && price->priceInCoin <= 0;
    show(diamonds ? ItemID::Diamond : ItemID::Coin, diamonds ? price->priceInDiamond : price->priceInCoin);
    // The call above has stored a count of 0, so a price in money never turns red; its "免费" is
    // overwritten here.
    if (!currency && price->priceInMoney > 0) {
        spLogo->setPicture("money_bag");
        labPrice->setText(textOf("{:g}元", price->priceInMoney));
    }
}
void PriceTag::show(int item, int price) {
    itemId = item;
    count = price;
    node().setActive(true);
    spLogo->setPicture(ItemManager::instance->GetItem(itemId).spriteName);
    labPrice->setText(count > 0 ? textOf("{}", count) : "免费");
    showWhetherShort();
}
Colour PriceTag::colourOf(int itemId, int count) { return count > 0 && ItemManager::instance->count(itemId) < count ? TOO_LITTLE : ENOUGH; }
void PriceTag::showWhetherShort() { labPrice->colour = colourOf(itemId, count); }

void PriceTag::describe(Description<PriceTag>& d) { CHILDREN(d, spLogo, labPrice); }
