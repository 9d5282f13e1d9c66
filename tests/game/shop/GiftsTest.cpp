/*
 * Plays the gift and pack screens by their buttons and checks goods, open panels and tips. The
 * server's text sets where a gift is pushed and how often; a push that opens a screen uses up a
 * try, and a purchase ends the pushing. Screens open and close over time, so the tests let seconds
 * pass before they look or go on. Several tests press again or come by another way, to show that a
 * gift is given once.
 */
#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "game/core/G_DataType.h"
#include "game/core/Payments.h"
#include "game/core/PlayerUtils.h"
#include "game/pets/rules/PetManager.h"
#include "game/prompts/NoteUpgradeUI.h"
#include "game/shop/gifts/DoubleGiftBoxUI.h"
#include "game/shop/gifts/IosVideoGiftUI.h"
#include "game/shop/gifts/PackagePushManage.h"
#include "game/shop/gifts/UIBigGiftCome.h"
#include "game/shop/gifts/UIBigGifts.h"
#include "game/shop/gifts/UISuperCheap.h"
#include "game/shop/packs/UICommonPackage.h"
#include "game/shop/packs/UIPackageMech.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"
#include "tests/game/shop/ShopFixture.h"
#include <algorithm>
#include <doctest/doctest.h>

using enum BigGiftsShowPostion;

namespace {
struct Gifts : ShopFixture {
    UIBigGiftsManager& control = UIBigGiftsManager::current();
    // Loads the rules as on a new day, with the tries counted from 0. The load has to come after
    // serverSays, whose text it reads.
    void rules(const char* text) {
        serverSays(textOf(R"("OpenWarriorGiftSvrCtrl": "{}")", text));
        control.LoadOpenGiftSvrCtrl(true);
    }
    // Counts a push and uses it up, so a second call for the same place goes on from there. 5
    // means that no limit was met.
    int pushes(BigGiftsShowPostion position) {  // of five tries
        int count = 0;
        for (; count < 5 && control.CanShowWarriorGift(position); ++count)
            control.SaveGiftAlreadyOpenTime(position);
        return count;
    }
    // Only for packs that contain coins, since the item found is read without a check.
    int coinsOf(int pack) const {
        const std::vector<ItemStack> items = control.otherItems(pack);
        return std::ranges::find(items, int(ItemID::Coin), &ItemStack::itemId)->count;
    }
};
}  // namespace

TEST_CASE_FIXTURE(Gifts, "the server says where the warrior gift is pushed, and how often in a day") {
    // An entry is place_mode_limit. Mode 1 doesn't push, mode 2 pushes up to the limit, with 0 for
    // no limit, and mode 3 waits until loginDays is 2. The last entry has no limit part and pushes
    // nothing.
    rules("2_1_9,3_2_2,4_2_0,5_3_1,6_2");
    CHECK(pushes(EnterChooseLevel) == 0);
    CHECK(pushes(GameOver) == 2);
    CHECK(pushes(AfterLevel) == 5);
    CHECK(pushes(SelectModelUI) == 0);
    CHECK(pushes(RoleChooseUI) == 0);
    control.LoadOpenGiftSvrCtrl(false);  // a restart on the same day
    CHECK(pushes(GameOver) == 0);
    control.loginDays = 2;
    control.LoadOpenGiftSvrCtrl(true);
    CHECK(pushes(GameOver) == 2);
    CHECK(pushes(SelectModelUI) == 1);
    // A purchase closes even the place without a limit.
    UIBigGiftsManager::MarkBuyWarriorGift();
    CHECK(pushes(AfterLevel) == 0);
}

TEST_CASE_FIXTURE(Gifts, "the warrior gift is sold once, and not at all when the payment is refused") {
    rules("5_2_9");
    REQUIRE(UIBigGifts::push(SelectModelUI));
    settings.set("payments=refuse");
    press("btnBuy");
    CHECK(owned(ItemID::Coin) == 0);
    CHECK(UIBigGiftsManager::CanBuyWarriorGift());

    settings.set("payments=grant");
    // Opens the gift directly, so this doesn't depend on the tries and rules that push goes by.
    UIBigGifts::Show(BigGiftsType::Warrior, SelectModelUI);
    press("btnBuy");
    const int coins = coinsOf(int(SelectModelUI));
    CHECK(owned(ItemID::Coin) == coins);
    CHECK(!UIBigGifts::push(SelectModelUI));
    seconds(2);
    CHECK(!UIBigGifts::isOpen());
    // Another way to the same pack. Its button may be pressed, but the coins must stay as they
    // are.
    PackagePushManage::ShowPackage(TypePackage::勇士礼包);
    press("btnBuy");
    CHECK(owned(ItemID::Coin) == coins);
}

TEST_CASE_FIXTURE(Gifts, "at a death the warrior gift comes before the revival prompt, which follows when it is declined") {
    rules("3_2_9");
    GameDataManager::setVal(G_DataType::Role_Id, 100);
    NoteUpgradeUI::Show(NoteUIType::Random, -1, true, {}, ShowReason::Resurrect);
    seconds(1);
    CHECK(shown() == UIBigGifts::Name);
    // Going back declines the gift, and that is what lets the waiting revival prompt open.
    back();
    seconds(1);
    CHECK(shown() == NoteUpgradeUI::Name);
}

TEST_CASE_FIXTURE(Gifts, "the starter gift is given once however often its button is tapped") {
    serverSays(R"("ShowBigGiftsAfterFreshMan": 1)");
    UIBigGiftCome::Show(BigGiftComeFrom::FirstGuide);
    seconds(1);
    // Three ways to take the gift, one right after the other and before the screen can close. The
    // 500 coins must come once.
    press("btnBottomToCenter");
    press("btnGet");
    back();
    seconds(3);
    CHECK(owned(ItemID::Coin) == 500);
    CHECK(PlayerUtils::GetInt(UIBigGiftsManager::FRESH_MAN_KEY) == 1);
    CHECK(UIBigGifts::isOpen());
}

TEST_CASE_FIXTURE(Gifts, "the gift box has two pages, and so many tries as the server says") {
    serverSays(R"("DoubleGiftBox": "1_1_0_9,1_1_100_1,2_2_100_5,1_3_0_5")");
    DoubleGiftBoxManager& boxes = DoubleGiftBoxManager::Instance();
    boxes.TryShow(GiftPushPageId::选关界面);
    CHECK(!DoubleGiftBoxUI::isOpen());

    boxes.TryShow(GiftPushPageId::主界面);
    CHECK(text("labPage") == "1/2");
    press("btnTake");
    CHECK(text("labPage") == "2/2");
    seconds(1);
    back();  // takes a free pack as well
    // The sum of both pages: one taken by the button, the other by going back.
    CHECK(owned(ItemID::Coin) == 200);
    CHECK(owned(ItemID::Diamond) == 2);
    seconds(1);
    boxes.TryShow(GiftPushPageId::主界面);
    CHECK(!DoubleGiftBoxUI::isOpen());

    boxes.TryShow(GiftPushPageId::选人界面);
    CHECK(text("labPage") == "");  // what follows isn't free
    press("btnTake");
    CHECK(text("labTital") == "勇士礼包");
    press("btnTake");
    // 200 coins are left from the first box, the free page here adds 100, and the rest comes with
    // the warrior pack bought on the second page.
    CHECK(owned(ItemID::Coin) == 300 + coinsOf(BigGiftsOtherConfig::DoubleGiftBox));
    seconds(1);
    boxes.TryShow(GiftPushPageId::选人界面);
    CHECK(!DoubleGiftBoxUI::isOpen());
}

TEST_CASE_FIXTURE(Gifts, "packs are pushed up to their limit, and only while the player lacks their goods") {
    serverSays(R"("ShowGiftsbox": "4_1_100_1,2_5_100_9,1_4_0_9")");
    // Returns the name of the screen that a push opened, or an empty text. It goes back only when
    // something opened, and waits so that the next push doesn't meet a closing screen.
    const auto pushed = [&](TypePos place) {
        PackagePushManage::Show(place);
        seconds(1);
        const std::string screens = shown();
        if (!screens.empty())
            back();
        seconds(1);
        return screens;
    };
    CHECK(pushed(TypePos::主界面) == UIPackageMech::Name);
    CHECK(pushed(TypePos::主界面) == "");
    CHECK(pushed(TypePos::武器选择界面) == "");
    CHECK(pushed(TypePos::关卡选择界面) == "UIPackagePet");
    // The pet pack may open again because it was only looked at before. After the purchase even a
    // direct request returns false.
    PackagePushManage::Show(TypePos::关卡选择界面);
    press("btnBuy");
    CHECK(PetManager::hasOwnedAllPet());
    panels.HidePanel("UIPackagePet");
    CHECK(!PackagePushManage::ShowPackage(TypePackage::宠物礼包));
}

TEST_CASE_FIXTURE(Gifts, "the cheapest pack is sold once") {
    // The second round presses the button of a pack already bought: still 500 coins, and a tip
    // instead.
    for (int i = 0; i < 2; ++i) {
        seconds(5);
        UISuperCheap::Show();
        press("btnBuy");
        CHECK(owned(ItemID::Coin) == 500);
    }
    seconds(0.3);
    CHECK(tips().find("已经购买过超惠礼包") != std::string::npos);
}

TEST_CASE_FIXTURE(Gifts, "an order takes the cheapest pack out of sale, also while the pack is open") {
    UISuperCheap::Show();
    REQUIRE(text("labBuy") != "已购买");
    // Grants the goods without the screen's button, as an order from elsewhere would. The open
    // screen has to notice it within the next frames.
    Goods::giveSuperCheap();
    frames();
    CHECK(text("labBuy") == "已购买");
}

TEST_CASE_FIXTURE(ShopFixture, "the plain pack names its price and sells what it shows, or what its caller grants") {
    UICommonPackage& pack = *UICommonPackage::open();
    // doctest runs the whole case again for each SUBCASE, so both begin with a newly opened pack
    // and a new fixture.
    SUBCASE("its own goods") {
        CHECK(text("labPrice") == textOf("仅需 {:g} 元", MoneyOffer::yuan(MoneyOffer::WarriorGift)));
        press("btnBuy");
        CHECK(owned(ItemID::Diamond) == 30);
    }
    SUBCASE("a caller's") {
        bool sold = false;
        // With a callback the pack hands out nothing itself. It reports the sale, and the caller
        // has to grant the goods, so the diamonds stay at 0.
        pack.init(UICommonPackage::Name, true, MoneyOffer::SuperCheap, "", [&](bool answer) { sold = answer; });
        press("btnBuy");
        // The second pair of parentheses is needed because doctest can't take a bare && apart.
        CHECK((sold && owned(ItemID::Diamond) == 0));
    }
    CHECK_FALSE(UICommonPackage::isOpen());
}
