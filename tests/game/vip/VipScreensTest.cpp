/*
 * Checks the two VIP screens by pressing their buttons and reading their labels, and the text that
 * compares two levels. One button serves two purposes: it hands out the gifts while today's are
 * waiting and sells the next level afterwards, so the order of the presses decides what is tested.
 */
#include "game/sdk/channels/LocalizeManager.h"
#include "game/vip/UI_VIPPurchasePanel.h"
#include "game/vip/UI_VIPShowPanel.h"
#include "game/vip/rules/VipManager.h"
#include "tests/game/shop/ShopFixture.h"
#include <doctest/doctest.h>

TEST_CASE("what the next VIP level adds to a privilege") {
    const struct {
        // The gain is a difference, 25% - 10% = +15%, if both texts have a number, and empty if
        // they are equal. Otherwise the next level's text is shown whole.
        const char *own, *next, *gain;
    } cases[] = {{"金币加成：+10%", "金币加成：+25%", "+15%"},     {"免费复活：1次", "免费复活：3次", "+2次"},
                 {"金币加成：+10%", "金币加成：+10%", ""},         {"", "免费复活：+1次", "免费复活：+1次"},
                 {"金币加成：", "金币加成：+5%", "金币加成：+5%"}, {"礼物：很多", "礼物：更多", "礼物：更多"}};
    for (const auto& [own, next, gain] : cases)
        CHECK(UI_VIPShowPanel::updateAttrStr(own, next) == gain);
}

TEST_CASE_FIXTURE(ShopFixture, "the VIP screen hands out today's gifts first and offers the next level after that") {
    VipManager& vip = VipManager::current();
    vip.VipLevelUpToLevel(1);
    UI_VIPShowPanel::Show(500);
    seconds(1);
    CHECK(text("lblVIPName") == vip.getVIPNameByLevel(1));
    press("btnGet");
    const int gift = owned(ItemID::Coin);
    CHECK(gift > 0);
    CHECK(text("lblVIPName") == vip.getVIPNameByLevel(2));
    settings.set("payments=refuse");
    press("btnGet");
    CHECK(vip.getVipLevel() == 1);
    CHECK(owned(ItemID::Coin) == gift);
    settings.set("payments=grant");
    press("btnGet");
    CHECK(vip.getVipLevel() == 2);
}

TEST_CASE_FIXTURE(ShopFixture, "the small VIP dialog names the level that it sells, also after an order has brought one") {
    VipManager& vip = VipManager::current();
    const LocalizeManager texts;
    UI_VIPPurchasePanel::open();
    vip.VipLevelUpToLevel(2);
    // The level changed while the dialog was open, so its label has to follow within these frames.
    frames();
    CHECK(text("lblOffer").find(vip.getVIPNameByLevel(3)) != std::string::npos);
}
