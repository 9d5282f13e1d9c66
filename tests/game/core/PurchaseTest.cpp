/*
 * Purchases are made at rows of a small price table, and what the player has left, what he was
 * told and how the sale ended are compared with the expected outcome. Till loads that table and
 * gathers the tips, while the price row, the policy and the intent go into buy together with a
 * function that hands over the goods. Further tests follow the same purchase through a killed
 * process, through rewards that wait to be collected, and through PayTools, which takes price ids
 * and reports by callback. The last ones settle which price table the ids refer to.
 */
#include "game/core/Purchase.h"
#include "engine/base/Fault.h"
#include "game/core/G_DataType.h"
#include "game/core/GameCore.h"
#include "game/core/GameEvents.h"
#include "game/core/PayManager.h"
#include "game/core/PayTools.h"
#include "game/core/Tips.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>
#include <sys/wait.h>
#include <unistd.h>

namespace {
constexpr int GOODS = ItemID::Shield, FRAGMENT = 1040;
// priceInLess is how much one top-up brings when the player is short, not a price. Row 1 has no
// price at all and row 3 no top-up, and cases below depend on both gaps.
const char* const PRICES = R"(<ArrayOfPayConfigItem>
    <PayConfigItem><id>1</id></PayConfigItem>
    <PayConfigItem><id>2</id><priceInCoin>1000</priceInCoin><priceInLess>300</priceInLess></PayConfigItem>
    <PayConfigItem><id>3</id><priceInDiamond>50</priceInDiamond></PayConfigItem>
    <PayConfigItem><id>4</id><priceInMoney>6.5</priceInMoney></PayConfigItem>
    <PayConfigItem><id>5</id><buyInFragmentId>1040</buyInFragmentId><priceInFragment>10</priceInFragment></PayConfigItem>
    <PayConfigItem><id>6</id><priceInCoin>1000</priceInCoin><priceInMoney>8</priceInMoney></PayConfigItem>
    <PayConfigItem><id>7</id><priceInCoin>1000</priceInCoin><priceInLess>10000</priceInLess><buyInFragmentId>1040</buyInFragmentId><priceInFragment>10</priceInFragment></PayConfigItem>
    <PayConfigItem><id>8</id><priceInCoin>2000000000</priceInCoin><priceInLess>1</priceInLess></PayConfigItem>
</ArrayOfPayConfigItem>)";

// Tips are appended without a separator, so a tip that is shown twice makes the comparison fail
// just as a wrong one does.
struct Till : GameFixture, Tips {
    std::string tips;
    const PayLogInfo intent{PayReason::Buy, GOODS, 1, -1, PayPos::商店界面};
    void showAlertTip(const std::string& text) override { tips += text; }
    Till() { tableText("pay_config", PRICES); }
};
// The result of a sale is the index into this list, so the order here must follow that of the
// values of Sale.
const char* const NAMES[] = {"fragments", "currency", "money", "free", "topped up", "short", "refused", "no price", "no goods"};
}  // namespace

TEST_CASE_FIXTURE(Till, "one purchase: what is taken, what is given, how it ends") {
    // These are static because each Case keeps only a reference to its policy. The two numbers of
    // fixedTopUp are the packs of coins and of diamonds: HERO turns 500 coins into 30500 and has
    // 29500 left after paying 1000, and PET's small pack of 70 diamonds leaves 20 after a price of
    // 50.
    static constexpr PurchasePolicy PLAIN, PICKY{.money = false, .free = false}, FRAGMENTS{.fragments = true},
        HERO{.tips = true, .topUp = PurchasePolicy::fixedTopUp<30000, 70>},
        WAKE{.tips = true, .afterTopUp = PurchasePolicy::NoMoreTry, .topUp = PurchasePolicy::fixedTopUp<400, 70>},
        PET{.topUp = PurchasePolicy::rowsOrPack}, PROP{.afterTopUp = PurchasePolicy::OneMoreTry, .topUp = PurchasePolicy::fixedTopUp<400, 70>};
    // The numbers before `payments` are what the player owns at the start, those after `end` what
    // he must own afterwards. An empty `tips` demands that nothing was said.
    struct Case {
        const char* what;
        int price;
        const PurchasePolicy& policy;
        int coins, diamonds, fragments;
        const char *payments, *end;
        int coinsLeft, diamondsLeft, fragmentsLeft, bought;
        const char* tips;
    };
    // With 399 coins and a price of 1000, PLAIN tops up three times by 300, to 1299, and 299
    // remain. NoMoreTry stops after the top-up, so 700 become 1100 and nothing is bought.
    // OneMoreTry pays if a single top-up is enough: 700 + 400 covers 1000 and leaves 100, while
    // 100 + 400 doesn't and the 500 are kept. The price of 2000000000 with top-ups of 1 must end
    // as well, with exactly nothing left over.
    const Case cases[] = {
        {"enough", 2, PLAIN, 1000, 0, 0, "grant", "currency", 0, 0, 0, 1, ""},
        {"one short: topped up as often as it takes", 2, PLAIN, 399, 0, 0, "grant", "currency", 299, 0, 0, 1, ""},
        {"top-ups refused", 2, PLAIN, 999, 0, 0, "refuse", "refused", 999, 0, 0, 0, "金币不足"},
        {"a top-up of nothing ends", 3, PLAIN, 0, 49, 0, "grant", "short", 0, 49, 0, 0, "钻石不足"},
        {"a row without a top-up, a small pack", 3, PET, 0, 0, 0, "grant", "currency", 0, 20, 0, 1, ""},
        {"a top-up of one each ends, too", 8, PLAIN, 0, 0, 0, "grant", "currency", 0, 0, 0, 1, ""},
        {"a large top-up, told", 2, HERO, 500, 0, 0, "grant", "currency", 29500, 0, 0, 1, "金币不足"},
        {"the player taps again", 2, WAKE, 700, 0, 0, "grant", "topped up", 1100, 0, 0, 0, "金币不足"},
        {"one more try is enough", 2, PROP, 700, 0, 0, "grant", "currency", 100, 0, 0, 1, ""},
        {"one more try is not enough", 2, PROP, 100, 0, 0, "grant", "topped up", 500, 0, 0, 0, ""},
        {"free", 1, PLAIN, 5, 0, 0, "refuse", "free", 5, 0, 0, 1, ""},
        {"no price means not for sale", 1, PICKY, 5, 0, 0, "grant", "no price", 5, 0, 0, 0, ""},
        {"no such row", 99, PLAIN, 5, 0, 0, "grant", "no price", 5, 0, 0, 0, ""},
        {"money only", 4, PLAIN, 5, 0, 0, "grant", "money", 5, 0, 0, 1, ""},
        {"money refused", 4, PLAIN, 5, 0, 0, "refuse", "refused", 5, 0, 0, 0, "暂不支持充值"},
        {"money not taken here", 4, PICKY, 5, 0, 0, "grant", "refused", 5, 0, 0, 0, ""},
        {"coins before money", 6, PLAIN, 1000, 0, 0, "grant", "currency", 0, 0, 0, 1, ""},
        {"money for who lacks coins", 6, PLAIN, 999, 0, 0, "grant", "money", 999, 0, 0, 1, ""},
        {"money refused to who lacks coins", 6, PLAIN, 999, 0, 0, "refuse", "refused", 999, 0, 0, 0, "金币不足"},
        {"fragments first", 7, FRAGMENTS, 1000, 0, 12, "grant", "fragments", 1000, 0, 2, 1, ""},
        {"too few fragments, so coins", 7, FRAGMENTS, 1000, 0, 9, "grant", "currency", 0, 0, 9, 1, ""},
        {"fragments aren't looked at", 7, PLAIN, 1000, 0, 12, "grant", "currency", 0, 0, 12, 1, ""},
        {"too few fragments are no present", 5, FRAGMENTS, 1000, 0, 9, "grant", "short", 1000, 0, 9, 0, ""},
        {"sold for fragments only, elsewhere", 5, PLAIN, 1000, 0, 12, "grant", "no price", 1000, 0, 12, 0, ""},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // This decides whether payments in money succeed, and top-ups hang on it too. The free row
        // must be sold even when it says "refuse".
        settings.set(std::string("payments=") + c.payments);
        // give sets a count and doesn't add to it, so no case inherits coins, fragments or goods
        // from the one before.
        give(ItemID::Coin, c.coins);
        give(ItemID::Diamond, c.diamonds);
        give(FRAGMENT, c.fragments);
        give(GOODS, 0);
        tips.clear();
        // Row 99 doesn't exist, and buy has to answer that with "no price" instead of failing. The
        // goods are handed over by the function alone, so `bought` also shows whether it was
        // called.
        const Sale sale = buy(PayManager::getConfig(c.price), c.policy, intent, [](Sale) { ItemManager::instance->AddItem(GOODS, 1); });
        CHECK(NAMES[int(sale)] == std::string(c.end));
        CHECK(owned(ItemID::Coin) == c.coinsLeft);
        CHECK(owned(ItemID::Diamond) == c.diamondsLeft);
        CHECK(owned(FRAGMENT) == c.fragmentsLeft);
        CHECK(owned(GOODS) == c.bought);
        CHECK(tips == c.tips);
    }
}

TEST_CASE_FIXTURE(Till, "nothing is taken when there are no goods, and it comes back when they can't be handed over") {
    give(ItemID::Coin, 1000);
    // Without a function to hand over the goods, the sale is turned down before the price is
    // taken.
    CHECK(buy(PayManager::getConfig(2), {}, intent, nullptr) == Sale::NoGoods);
    CHECK(owned(ItemID::Coin) == 1000);
    // Using an empty Ref throws a Fault in the middle of the handover. The fault must reach the
    // caller, and the 1000 coins must be back by then.
    CHECK_THROWS_AS(buy(PayManager::getConfig(2), {}, intent, [](Sale) { Ref<Component>()->className(); }), Fault);
    CHECK(owned(ItemID::Coin) == 1000);
}
TEST_CASE_FIXTURE(Till, "the intent is left before anything is spent") {
    struct Ear {
        PayLogInfo seen;
        void on(ItemCountChangeEvent&) {
            // Only the first change of a count is looked at. Later ones would prove nothing, as
            // the intent could have been set in between.
            if (!seen.itemId)
                seen = PayIntent::current().last;
        }
    } ear;
    give(ItemID::Coin, 10);
    // The listener is added after the 10 coins are given. Otherwise that change would be the first
    // one heard, before there was any purchase.
    GameEventDispatcher::addListener(&ear, &Ear::on);
    buy(PayManager::getConfig(2), {}, intent, [](Sale) {});
    CHECK(ear.seen.itemId == GOODS);
    CHECK(ear.seen.path == PayPos::商店界面);
}
TEST_CASE_FIXTURE(Till, "who paid once in money has ever paid; top-ups don't count") {
    // The player starts without coins, so this sale needs four top-ups of 300 to reach 1000. Row 4
    // has a price in money only, which makes the second sale a real payment.
    buy(PayManager::getConfig(2), {}, intent, [](Sale) {});
    CHECK(!Payments::hasEverPaid());
    buy(PayManager::getConfig(4), {}, intent, [](Sale) {});
    CHECK(Payments::hasEverPaid());
}

// The process dies while it saves the frame of a purchase. Afterwards both the payment and the goods are there, or
// neither.
TEST_CASE("a kill in the middle of a purchase loses nothing") {
    const TestFolder folder;
    for (const bool before : {true, false}) {
        CAPTURE(before);
        // Each call sets up a whole game over its folder and takes it down again when act returns,
        // so the second call sees only what the first one left on disk. The two rounds use
        // separate folders, "/a" and "/b", and so can't disturb each other.
        const auto play = [&](auto act) {
            Hearing log;
            Random random(1);
            Stage stage;
            Settings settings(SETTINGS);
            Files files({"content", "", folder.path + (before ? "/a" : "/b")});
            Preferences preferences(files.path("save", true));
            GameCore core;
            act(preferences);
        };
        // The child process plays and is killed, so the test itself survives and can look at the
        // save.
        const pid_t child = fork();
        if (child == 0) {
            play([&](Preferences& preferences) {
                ItemManager::instance->SetItemCount(ItemID::Coin, 1000);
                // This saves the 1000 coins on their own. They are the state that must be found
                // again if the process dies before the purchase is saved.
                preferences.commitFrame();
                preferences.dieAtSave(2, before);
                const PayConfigItem price{.priceInCoin = 1000};
                // The payment, the goods and the waiting reward all change within one frame. They
                // have to be saved together, since a save that held only some of them would lose
                // or give away something.
                buy(&price, {}, {}, [](Sale) {
                    ItemManager::instance->AddItem(GOODS, 1);
                    PendingRewards::add("chest", {{ItemID::Diamond, 5}});
                });
                preferences.commitFrame();
            });
            // This is reached only if the kill didn't happen, and the check for a signal then
            // fails. _exit keeps the child from returning into the test runner and running the
            // remaining tests a second time.
            _exit(0);
        }
        int status = 0;
        // The parent must not open the folder before the child is dead and has stopped writing.
        waitpid(child, &status, 0);
        CHECK(WIFSIGNALED(status));
        play([&](Preferences&) {
            CHECK(ItemManager::instance->count(ItemID::Coin) == (before ? 1000 : 0));
            CHECK(ItemManager::instance->count(GOODS) == (before ? 0 : 1));
            // The chest's 5 diamonds are not in the count until they are collected, so this shows
            // whether the waiting reward was saved along with the purchase.
            PendingRewards::collectAll();
            CHECK(ItemManager::instance->count(ItemID::Diamond) == (before ? 0 : 5));
        });
    }
}
TEST_CASE_FIXTURE(GameFixture, "a reward that waits is handed out once") {
    // add only notes a reward and returns the number by which it can be collected. The counts
    // don't change until then.
    const int wheel = PendingRewards::add("wheel", {{ItemID::Coin, 500}, {ItemID::Shield, 2}}),
              chest = PendingRewards::add("chest", {{ItemID::Coin, 1}});
    CHECK(owned(ItemID::Coin) == 0);
    CHECK(PendingRewards::collect(wheel));
    CHECK(!PendingRewards::collect(wheel));
    CHECK(owned(ItemID::Coin) == 500);
    CHECK(owned(ItemID::Shield) == 2);
    // The wheel was collected above, so only the chest's single coin is added: 500 + 1 = 501.
    PendingRewards::collectAll();
    CHECK(!PendingRewards::collect(chest));
    CHECK(owned(ItemID::Coin) == 501);
}

TEST_CASE_FIXTURE(Till, "a price id as one payment") {
    tableText("pay_config", R"(<ArrayOfPayConfigItem>
        <PayConfigItem><id>1</id><buyInFragmentId>1040</buyInFragmentId><priceInFragment>10</priceInFragment><priceInDiamond>50</priceInDiamond></PayConfigItem>
        <PayConfigItem><id>2</id><priceInCoin>5</priceInCoin></PayConfigItem><PayConfigItem><id>3</id><priceInCoin>5</priceInCoin><priceInLess>60000</priceInLess></PayConfigItem>
        <PayConfigItem><id>4</id><priceInCoin>5</priceInCoin><priceInLess>60001</priceInLess></PayConfigItem><PayConfigItem><id>5</id><priceInCoin>5</priceInCoin><priceInLess>150001</priceInLess></PayConfigItem>
        <PayConfigItem><id>6</id><priceInDiamond>5</priceInDiamond><priceInLess>7</priceInLess></PayConfigItem><PayConfigItem><id>7</id><priceInMoney>6.5</priceInMoney></PayConfigItem>
        </ArrayOfPayConfigItem>)");
    // `topUp` is the size of the pack offered to who is short. For coins, priceInLess is rounded
    // up to a pack: 60000 stays, 60001 becomes 150000, 150001 becomes 500000, and a row without
    // one gets 10000. For diamonds the 7 is taken as it stands.
    struct Case {
        int id;
        PayType type;
        int item, units, topUp;
    };
    for (const Case& c : {Case{1, PayType::Fragment, 1040, 10, 0},
                          {2, PayType::Currency, 2, 5, 10000},
                          {3, PayType::Currency, 2, 5, 60000},
                          {4, PayType::Currency, 2, 5, 150000},
                          {5, PayType::Currency, 2, 5, 500000},
                          {6, PayType::Currency, 1, 5, 7},
                          {7, PayType::Money, 0, 6, 0},
                          {8, PayType::Currency, 0, 0, 0}}) {
        CAPTURE(c.id);
        // Fragments go before diamonds when a row has both, and 6.5 in money is cut to 6 units.
        // The id 8 has no row and yields a price of nothing, with item and amount 0.
        const PayPrice price = PayTools::GetPrice(c.id);
        CHECK(price.payType == c.type);
        CHECK(price.itemId == c.item);
        CHECK(price.payNum == c.units);
        CHECK(price.lessBuyNum == c.topUp);
    }
}
TEST_CASE_FIXTURE(Till, "items and levels at a price id") {
    int answers = 0;
    // A refusal would add 100, so the sum of 4 further down can only come from four answers of
    // yes.
    const CallBack_Void_B answer = [&](bool yes) { answers += yes ? 1 : 100; };
    PayTools::BuyItem(GOODS, 5, 3, PayPos::商店界面, answer);  // for fragments: not here
    CHECK(PayIntent::current().last.itemId == GOODS);          // but it is known what he wanted
    // An id without a row sells nothing, and the callback isn't called at all, not even with no.
    PayTools::BuyItem(GOODS, 99, 3, PayPos::商店界面, answer);
    CHECK(answers == 0);
    // The price is for the whole lot of three, not for each piece. The player has no coins, so a
    // pack of 10000 is added first and 9000 remain after paying 1000.
    PayTools::BuyItem(GOODS, 2, 3, PayPos::商店界面, answer);
    CHECK(owned(GOODS) == 3);
    CHECK(owned(ItemID::Coin) == 9000);
    PayTools::UpgradeItem(101, 2, 4, PayPos::选人界面, answer);  // who lacks the hero gets it, too
    CHECK(owned(101) == 1);
    CHECK(ItemManager::instance->level(101) == 4);
    CHECK(owned(ItemID::Coin) == 8000);
    PayTools::UpgradeItem(100, 2, 2, PayPos::选人界面, answer);  // a present
    CHECK(owned(ItemID::Coin) == 8000);
    PayTools::UpgradeMaxLevel(1100, 5, 5, answer);  // fragments are spent here, and never topped up
    CHECK(ItemManager::instance->level(1100) == 1);
    // Row 5 asks for 10 fragments. The same call that did nothing a moment ago, and didn't answer,
    // now goes through.
    give(FRAGMENT, 10);
    PayTools::UpgradeMaxLevel(1100, 5, 5, answer);
    CHECK(ItemManager::instance->level(1100) == 5);
    CHECK(answers == 4);
    tips.clear();
    // Everything that is added is told in one go, a line for each item, so the tips of the
    // purchases above have to be cleared first.
    PayTools::AddItems({{ItemID::Coin, 5}, {ItemID::Diamond, 2}});
    CHECK(tips == "金币+5\n钻石+2\n");
}

TEST_CASE_FIXTURE(Till, "an upgrade that needs a top-up is logged as a hero's, any other for its own reason") {
    for (const bool enough : {true, false}) {
        CAPTURE(enough);
        give(ItemID::Coin, enough ? 1000 : 10);
        PayTools::UpgradeItem(1100, PayTools::GetPrice(2), 3, PayPos::武器界面, [](bool) {}, PayReason::Upgrade_Weapon);
        CHECK(ItemManager::instance->level(1100) == 3);
        // With 1000 coins the price is taken in full. With 10 the count stays as it is: no pack is
        // added to it and no price taken from it.
        CHECK(owned(ItemID::Coin) == (enough ? 0 : 10));
        CHECK(PayIntent::current().last.type == (enough ? PayReason::Upgrade_Weapon : PayReason::Upgrade_Role));
    }
}

TEST_CASE_FIXTURE(GameFixture, "which price table is in force") {
    const auto row = [](int coins) {
        return textOf("<ArrayOfPayConfigItem><PayConfigItem><id>1</id><priceInCoin>{}</priceInCoin></PayConfigItem></ArrayOfPayConfigItem>", coins);
    };
    const auto price = [] { return PayManager::getConfig(1)->priceInCoin; };
    tableText("pay_config", row(10));
    CHECK(price() == 10);
    tableText("pay_config", "<ArrayOfPayConfigItem/>");  // an empty one changes nothing
    CHECK(price() == 10);
    CHECK(log.lines.back() == "加载价格配置文件出错");
    // This row is held across all the switches below, to be looked at again at the end.
    const Row<PayConfigItem> held = PayManager::getConfig(1);
    tableText("pay_config-vKUMQUAT", row(20));
    GameDataManager::setVal(G_DataType::Channel_ScriptDefineSymbol, "KUMQUAT");
    // The table with the channel's suffix goes before the plain one, but the symbol is only looked
    // at when the table is chosen, here or in useTable.
    PayConfigManager::Initialize();
    CHECK(price() == 20);
    PayConfigManager::useTable("other");  // no such table
    CHECK(price() == 20);
    tableText("other", row(30));
    PayConfigManager::useTable("other");
    CHECK(price() == 30);
    tableText("other-vKUMQUAT", row(40));
    // "other" was chosen before its variant for the channel existed, so it has to be chosen again
    // for the variant to be found.
    PayConfigManager::useTable("other");
    CHECK(price() == 40);
    tableText("other-vKUMQUAT", row(41));
    // New content of the table already in force counts at once, without another useTable.
    CHECK(price() == 41);
    CHECK(held->priceInCoin == 10);  // a switch of the table once freed the rows that screens still held
}

TEST_CASE_FIXTURE(GameFixture, "an upgrade at a price that the table lacks gives nothing away") {
    bool called = false;
    // A price id without a row yields an amount of 0. That must not pass for a free upgrade, so
    // neither the level nor the callback may come.
    PayTools::UpgradeItem(101, PayTools::GetPrice(987654), 5, PayPos::None, [&](bool) { called = true; }, PayReason::Buy);
    CHECK(!called);
    CHECK(owned(101) == 0);
}
