#include "game/older/shops/UIGameRunShop.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "game/core/Tips.h"
#include "game/facade/UICurrencyType.h"
#include "game/facade/UIconfig.h"
#include "game/older/Older.h"
#include "game/older/OlderPrice.h"
#include "game/older/menu/UIAdvertisement.h"
#include "game/older/shops/UIGameRunToolsShop.h"

namespace {
struct Pack {
    UICurrencyType goods;
    int count;
    OlderPrice price;
};
}  // namespace
using enum UICurrencyType;
static constexpr Pack PACKS[] = {{Diamond, 20, {OlderPrice::Yuan, 2}},     {Diamond, 80, {OlderPrice::Yuan, 6}},
                                 {Diamond, 120, {OlderPrice::Yuan, 8}},    {Diamond, 240, {OlderPrice::Yuan, 15}},
                                 {Coin, 2000, {OlderPrice::Diamonds, 20}}, {Coin, 6000, {OlderPrice::Diamonds, 50}}};
static constexpr int DEPTH = 1000;

void UIGameRunShop::Show(Origin from) {
    Older::dialogSound();
    Older::ui().setState(GS_GAME_SHOP);
    open(DEPTH)->comefromWhere = from;
}
void UIGameRunShop::FlushAll() {
    const Pack* pack = PACKS;
    for (Node& card : packs->children()) {
        card.child("count")->component<Label>()->setText(textOf("{}{}", pack->count, pack->goods == Coin ? "金币" : "钻石"));
        card.below("currency")->component<Sprite>()->setPicture(pack->price.picture());
        card.below("cost")->component<Label>()->setText(textOf("{}", pack++->price.amount));
    }
}
void UIGameRunShop::buy(int pack) {
    logDetail("buy{}{}", PACKS[pack].goods == Coin ? "Coins" : "Stone", PACKS[pack].count);
    if (!rests() || !PACKS[pack].price.pay())
        return;
    Older::ui().AddPlayerCurrency(PACKS[pack].goods, PACKS[pack].count);
    Tips::show("购买成功");
}
void UIGameRunShop::closed() {
    switch (comefromWhere) {
    case Origin::heropanel: return backToHeroScreen();
    case Origin::runToolspanel: return UIGameRunToolsShop::Show();
    case Origin::AdsPanel: UIAdvertisement::open(); return Older::ui().setState(GS_GAME_NULL);
    case Origin::None: return;
    }
}

void UIGameRunShop::describe(Description<UIGameRunShop>& d) {
    CHILDREN(d, packs);
    MESSAGES(d, buyStone20, buyStone80, buyStone120, buyStone240, buyCoins2000, buyCoins6000);
}
