/*
 * Checks what unlocking a pet, raising him by a step and taking him to the next stage cost and
 * bring, without any screen. The fixture stands in for the screen as the listener that says
 * whether a discount is on show and is told when the warrior pack comes with a purchase. A case
 * writes its own pay table, sets how payments end and what the player has, and then calls the
 * controller. OnPayResult is the later half of a purchase that deal has begun.
 */
#include "game/pets/rules/PetUpgradeController.h"
#include "game/core/PayLogInfo.h"
#include "game/core/PayManager.h"
#include "game/core/PlayerUtils.h"
#include "tests/game/pets/PetFixture.h"

namespace {
struct Shop : PetFixture, PetInf {
    int packs = 0;
    bool discountShown = false;
    Shop() { PetManager::RegisterInf(this); }
    // The case decides this, as no button is there to be seen.
    bool isCheapBuyShow() override { return discountShown; }
    void MarkBuyWarriorGift() override { ++packs; }
    void price(const char* fields) {  // of everything
        std::string rows;
        // All three rows get the same price, so it doesn't matter which of them a deal looks up.
        for (const int id : {1, 2, 3})
            rows += textOf("<PayConfigItem><id>{}</id>{}</PayConfigItem>", id, fields);
        tableText("pay_config", "<ArrayOfPayConfigItem>" + rows + "</ArrayOfPayConfigItem>");
    }
};
// priceInLess is what a granted top-up adds: 10000 coins and 30000 more pay the price of 30000 and
// leave 10000.
constexpr const char *COINS = "<priceInCoin>30000</priceInCoin><priceInLess>30000</priceInLess>", *DIAMONDS = "<priceInDiamond>100</priceInDiamond>",
                     *FRAGMENTS = "<buyInFragmentId>1050</buyInFragmentId><priceInFragment>20</priceInFragment><priceInCoin>500</priceInCoin>",
                     *MONEY = "<priceInMoney>6</priceInMoney>";
}  // namespace

TEST_CASE_FIXTURE(Shop, "what is done to a pet, and what it costs") {
    using enum PetDeal;
    struct Case {
        const char* what;
        PetDeal deal;
        int level;
        const char *price, *payments;
        int coins, diamonds, fragments;  // level 0: not owned
        bool done;
        int levelThen, coinsLeft, diamondsLeft, fragmentsLeft;
    };
    // A row without priceInLess is topped up by a fixed amount that depends on the gap. With 40 of
    // 100 diamonds 60 are lacking, 70 come and 10 are left. With 20 the gap is 80, 180 come and
    // 100 are left.
    const Case cases[] = {
        {"called with fragments", Unlock, 0, FRAGMENTS, "refuse", 0, 0, 25, true, 1, 0, 0, 5},
        {"too few of them: coins", Unlock, 0, FRAGMENTS, "refuse", 600, 0, 15, true, 1, 100, 0, 15},
        {"neither", Unlock, 0, FRAGMENTS, "refuse", 400, 0, 15, false, 0, 400, 0, 15},
        {"one that is there can't be called", Unlock, 3, COINS, "grant", 90000, 0, 0, false, 3, 90000, 0, 0},
        {"a step", Upgrade, 3, COINS, "refuse", 30000, 0, 0, true, 3, 0, 0, 0},
        {"a step, topped up", Upgrade, 3, COINS, "grant", 10000, 0, 0, true, 3, 10000, 0, 0},
        {"a row without a top-up, far away", Upgrade, 3, DIAMONDS, "grant", 0, 20, 0, true, 3, 0, 100, 0},
        {"and near", Upgrade, 3, DIAMONDS, "grant", 0, 40, 0, true, 3, 0, 10, 0},
        {"a step isn't sold for money", Upgrade, 3, MONEY, "grant", 0, 0, 0, false, 3, 0, 0, 0},
        {"nothing to pay", Upgrade, 3, "", "refuse", 0, 0, 0, true, 3, 0, 0, 0},
        {"fully grown", Upgrade, 11, COINS, "grant", 90000, 0, 0, false, 11, 90000, 0, 0},
        {"up to the next stage", QuickUpgrade, 3, COINS, "refuse", 30000, 0, 0, true, 6, 0, 0, 0},
        {"for money", QuickUpgrade, 3, MONEY, "grant", 0, 0, 0, true, 6, 0, 0, 0},
        {"money refused", QuickUpgrade, 3, MONEY, "refuse", 0, 0, 0, false, 3, 0, 0, 0},
        {"fragments buy steps only", QuickUpgrade, 3, FRAGMENTS, "refuse", 0, 0, 20, true, 3, 0, 0, 0},
        {"no stage ahead", QuickUpgrade, 11, COINS, "grant", 90000, 0, 0, false, 11, 90000, 0, 0},
        {"one that isn't there has no levels", QuickUpgrade, 0, COINS, "grant", 90000, 0, 0, false, 0, 90000, 0, 0},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        settings.set(std::string("payments=") + c.payments);
        price(c.price);
        own(31, c.level);
        // Successful upgrades raise this counter, so it has to start from 0 in each row.
        pet(31).SaveSencondLevel(3, 0);
        give(ItemID::Coin, c.coins);
        give(ItemID::Diamond, c.diamonds);
        give(1050, c.fragments);
        CHECK(PetUpgradeController::deal(c.deal, PetId(31), {}) == c.done);
        CHECK(owned(31) == (c.levelThen > 0));
        // A pet that isn't owned still reports level 1, which is why ownership is checked on its
        // own.
        CHECK(level(31) == std::max(c.levelThen, 1));
        // A failed deal and an unlocking leave the counter at 0, and a single step makes it 1. A
        // quick upgrade brings it to 5 when the pet reaches level 6, but to 3 when fragments paid,
        // and then the level stays.
        CHECK(pet(31).getSecondLevel(3) == (!c.done || c.deal == Unlock ? 0 : c.levelThen == 6 ? 5 : c.deal == QuickUpgrade ? 3 : 1));
        CHECK(owned(ItemID::Coin) == c.coinsLeft);
        CHECK(owned(ItemID::Diamond) == c.diamondsLeft);
        CHECK(owned(1050) == c.fragmentsLeft);
    }
}

TEST_CASE_FIXTURE(Shop, "a pet that is sold at a discount comes with the warrior pack") {
    price(MONEY);
    // The mark is set for the first two purchases, but the pack comes with the second, when the
    // button shows. That purchase clears the mark, so the third brings no pack although
    // discountShown is still true.
    PlayerUtils::Save("NeedShowCheapBtn", 1);
    CHECK(PetUpgradeController::deal(PetDeal::Unlock, PetId(31), {}));
    CHECK(packs == 0);  // the button didn't show
    discountShown = true;
    CHECK(PetUpgradeController::deal(PetDeal::Unlock, PetId(32), {}));
    CHECK(packs == 1);
    CHECK(PlayerUtils::GetInt("NeedShowCheapBtn", 1) == 0);
    CHECK(PetUpgradeController::deal(PetDeal::Unlock, PetId(33), {}));
    CHECK(packs == 1);
}

TEST_CASE_FIXTURE(Shop, "dealPay is true only for a player who could pay at once") {
    struct Case {
        const char *what, *price;
        int coins;
        bool force, result;
        int coinsLeft;
    };
    // In the third row 500 coins take eight lots of 70. That makes 560, and 60 are left.
    const Case cases[] = {
        {"enough coins", COINS, 30000, false, true, 0},
        {"topped up", COINS, 10000, false, false, 10000},
        {"coins without a top-up amount come 70 at a time", "<priceInCoin>500</priceInCoin>", 0, false, false, 60},
        {"sold for money", MONEY, 0, false, false, 0},
        {"the money was paid before", MONEY, 0, true, true, 0},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        price(c.price);
        own(31, 0);
        give(ItemID::Coin, c.coins);
        // The result doesn't say whether the pet came: he is there in every row, also where a
        // top-up or a payment was needed first and the call returned false. With force the price
        // in money counts as paid.
        CHECK(PetUpgradeController::dealPay(PayManager::getConfig(1), PetId(31), true, false, false, 1, c.force) == c.result);
        CHECK(owned(31) == 1);
        CHECK(owned(ItemID::Coin) == c.coinsLeft);
    }
}

TEST_CASE_FIXTURE(Shop, "a payment that was refused at first can be answered later") {
    price(MONEY);
    settings.set("payments=refuse");
    PetUpgradeController::deal(PetDeal::Unlock, PetId(31), {});
    // The refusal must not forget the deal. The later success hands over the pet without a new
    // call of deal.
    PetUpgradeController::OnPayResult(false);
    CHECK(owned(31) == 0);
    PetUpgradeController::OnPayResult(true);
    CHECK(owned(31) == 1);
}
