#include "game/weapons/rules/WeaponUpgradeController.h"
#include "game/core/ItemID.h"
#include "game/core/PayLogInfo.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Tips.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/weapons/rules/WeaponInf.h"
#include "tests/game/heroes/HeroFixture.h"

namespace {
// Weapon 1100 evolves into 1101; every price of both is the row 1.
struct Smithy : HeroFixture, Tips, WeaponInf {
    std::string tips;
    CheapBuy offer = CheapBuy::None;
    int offersTaken = 0, enchantPages = 0;
    void showAlertTip(const std::string& text) override { tips += text; }
    CheapBuy cheapBuy() override { return offer; }
    void MarkBuyWarriorGift() override { ++offersTaken; }
    void paid() override { ++enchantPages; }

    Smithy() {
        tableText("weapon_property_", R"(<ArrayOfWeaponProperty>
            <WeaponProperty><weaponId>1100</weaponId><maxLevel>2</maxLevel><levelInfoIds>1,2</levelInfoIds><nextLevelWeaponId>1101</nextLevelWeaponId>
                <oneKeyUpgradeConfigId>1</oneKeyUpgradeConfigId><callPayConfigId>1</callPayConfigId></WeaponProperty>
            <WeaponProperty><weaponId>1101</weaponId><maxLevel>2</maxLevel><levelInfoIds>1,2</levelInfoIds><callPayConfigId>1</callPayConfigId>
            </WeaponProperty></ArrayOfWeaponProperty>)");
        tableText("weapon_level_property_", R"(<ArrayOfWeaponLevelProperty>
            <WeaponLevelProperty><levelId>1</levelId><upgradeTimes>1</upgradeTimes><payConfigId>1</payConfigId></WeaponLevelProperty>
            <WeaponLevelProperty><levelId>2</levelId><upgradeTimes>1</upgradeTimes><payConfigId>1</payConfigId></WeaponLevelProperty>
            </ArrayOfWeaponLevelProperty>)");
    }
    void price(const char* fields) {
        tableText("pay_config", textOf("<ArrayOfPayConfigItem><PayConfigItem><id>1</id>{}</PayConfigItem><PayConfigItem><id>{}</id>"
                                       "<priceInMoney>1</priceInMoney></PayConfigItem></ArrayOfPayConfigItem>",
                                       fields, int(MoneyOffer::WarriorGift)));
    }
};
constexpr const char *COINS = "<priceInCoin>500</priceInCoin><priceInDiamond>20</priceInDiamond>", *DIAMONDS = "<priceInDiamond>20</priceInDiamond>",
                     *MONEY = "<priceInMoney>6</priceInMoney>", *COINS_OR_MONEY = "<priceInCoin>800</priceInCoin><priceInMoney>6</priceInMoney>",
                     *NOTHING = "";
}  // namespace

TEST_CASE_FIXTURE(Smithy, "what is done to a weapon, what it costs, which one is shown then") {
    constexpr WeaponDeal Upgrade{}, Unlock{.unlock = true}, OneKey{.oneKey = true}, Evolution{.evolution = true, .unlock = true};
    struct Case {
        const char* what;
        WeaponDeal deal;
        int level;
        const char *price, *payments;
        int coins, diamonds;  // level 0: not owned
        bool done;
        int coinsLeft, diamondsLeft, shown, levelThen, next, calls;
        const char* tips;
    };
    const Case cases[] = {
        {"a click", Upgrade, 1, COINS, "refuse", 500, 99, true, 0, 99, 1100, 2, 0, 0, ""},
        {"too few coins; diamonds don't help", Upgrade, 1, COINS, "refuse", 400, 99, false, 400, 99, 1100, 1, 0, 0, "金币不足"},
        {"a top-up buys nothing by itself", Upgrade, 1, COINS, "grant", 400, 99, false, 10400, 99, 1100, 1, 0, 0, "金币不足"},
        {"a click at the highest level", Upgrade, 2, COINS, "grant", 500, 99, false, 500, 99, 1100, 2, 0, 0, ""},
        {"an unlocking", Unlock, 0, DIAMONDS, "refuse", 0, 25, true, 0, 5, 1100, 1, 0, 1, ""},
        {"too few diamonds", Unlock, 0, DIAMONDS, "refuse", 900, 19, false, 900, 19, 1100, 1, 0, 0, "钻石不足"},
        {"for money", Unlock, 0, MONEY, "grant", 0, 0, true, 0, 0, 1100, 1, 0, 1, ""},
        {"money for who lacks coins", Upgrade, 1, COINS_OR_MONEY, "grant", 100, 0, true, 100, 0, 1100, 2, 0, 1, ""},
        {"no price is no present", Unlock, 0, NOTHING, "grant", 900, 99, false, 900, 99, 1100, 1, 0, 0, ""},
        {"an evolution", Evolution, 2, COINS, "refuse", 500, 0, true, 0, 0, 1101, 2, 1, 0, ""},
        {"all levels at once", OneKey, 1, COINS, "refuse", 500, 0, true, 0, 0, 1101, 2, 1, 0, ""},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        settings.set(std::string("payments=") + c.payments);
        price(c.price);
        own(1100, c.level);
        own(1101, 0);
        own(ItemID::Coin, 1);
        give(ItemID::Coin, c.coins);
        give(ItemID::Diamond, c.diamonds);
        tips.clear();
        enchantPages = 0;
        int calls = 0;
        WeaponId weapon(1100);
        CHECK(WeaponUpgradeController::dealPay(255, false, c.deal, weapon, [&](bool) { ++calls; }) == c.done);
        CHECK(weapon.value == c.shown);
        CHECK(owned(ItemID::Coin) == c.coinsLeft);
        CHECK(owned(ItemID::Diamond) == c.diamondsLeft);
        CHECK(owned(1100) == (c.level > 0 || c.done));
        CHECK(level(1100) == c.levelThen);
        CHECK(owned(1101) == c.next);
        CHECK(calls == c.calls);
        CHECK(tips == c.tips);
        CHECK(enchantPages == (c.done && !c.deal.oneKey && c.coinsLeft + c.diamondsLeft != c.coins + c.diamonds));
    }
    WeaponId last(1101);
    own(1101, 2);
    CHECK(!WeaponUpgradeController::dealPay(280, false, Evolution, last));
}

TEST_CASE_FIXTURE(Smithy, "a top-up answers with the request code, and the forced repeat goes through whatever the price") {
    struct Screen {
        int code = 0;
        void OnTopUp(WeaponTopUpEvent& event) { code = event.requestCode; }
    } screen;
    GameEventDispatcher::addListener(&screen, &Screen::OnTopUp);
    price("<priceInCoin>35000</priceInCoin>");
    WeaponId weapon(1100);
    CHECK(!WeaponUpgradeController::dealPay(210, false, {.unlock = true}, weapon));
    CHECK(screen.code == 210);
    CHECK(WeaponUpgradeController::dealPay(210, true, {.unlock = true}, weapon));
    CHECK(owned(ItemID::Coin) == 5000);
}

// An upgrade of an owned weapon once took the offer, too, and threw it back to level 1.
TEST_CASE_FIXTURE(Smithy, "the discount of the warrior pack is for a weapon that isn't owned") {
    price(COINS);
    give(ItemID::Coin, 500);
    offer = CheapBuy::BuyWeapon;
    PlayerUtils::Save("NeedShowCheapBtn", 1);
    own(1100, 1);
    WeaponId weapon(1100);
    CHECK(WeaponUpgradeController::dealPay(255, false, {}, weapon));
    CHECK(level(1100) == 2);
    CHECK(owned(ItemID::Coin) == 0);
    CHECK(offersTaken == 0);

    own(1100, 0);
    give(ItemID::Coin, 1000);
    constexpr WeaponDeal DISCOUNT{.unlock = true, .discount = true};
    settings.set("payments=refuse");
    CHECK(!WeaponUpgradeController::dealPay(210, false, DISCOUNT, weapon));  // it has a price, and is no present
    CHECK((offersTaken == 0 && owned(1100) == 0));
    CHECK(WeaponUpgradeController::dealPay(210, false, {.unlock = true}, weapon));  // all other keys name the usual price
    CHECK((offersTaken == 0 && owned(ItemID::Coin) == 500));
    own(1100, 0);
    settings.set("payments=grant");
    CHECK(WeaponUpgradeController::dealPay(210, false, DISCOUNT, weapon));
    CHECK(owned(1100) == 1);
    CHECK(offersTaken == 1);
    CHECK(owned(ItemID::Coin) == 500);
    own(1100, 0);
    CHECK(!WeaponUpgradeController::dealPay(210, false, DISCOUNT, weapon));  // it is over
    CHECK((owned(1100) == 0 && owned(ItemID::Coin) == 500));

    offer = CheapBuy::OneKey;
    PlayerUtils::Save("NeedShowCheapBtn", 1);
    own(1100, 1);
    own(1101, 0);
    CHECK(WeaponUpgradeController::dealPay(270, false, {.oneKey = true, .discount = true}, weapon));
    CHECK((owned(1101) == 1 && weapon.value == 1101));
    CHECK(offersTaken == 2);
}

TEST_CASE_FIXTURE(Smithy, "what the weapon screen offers") {
    using enum WeaponUpgradeStep;
    struct Case {
        int first, second;
        int asked;
        WeaponUpgradeStep step;
    };
    const Case cases[] = {
        {0, 0, 1100, Step_None},  {1, 0, 1100, Step_Upgrade_DisplayModel},
        {2, 0, 1100, Step_Evolu}, {2, 1, 1101, Step_Upgrade_No_DisplayModel},
        {2, 2, 1101, Step_Max},   {0, 2, 1101, Step_None},
        {2, 2, 1199, Step_None},
    };
    for (const Case& c : cases) {
        CAPTURE(c.first);
        CAPTURE(c.second);
        own(1100, c.first);
        own(1101, c.second);
        CHECK(int(WeaponUpgradeController::CheckStep(WeaponId(c.asked))) == int(c.step));
    }
}
