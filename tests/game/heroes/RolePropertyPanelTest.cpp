#include "engine/widgets/Label.h"
#include "game/core/PlayerUtils.h"
#include "game/heroes/RoleDoubleGiftUI.h"
#include "game/heroes/RoleWakeUI.h"
#include "game/shop/gifts/UIBigGifts.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "tests/game/heroes/HeroScreenFixture.h"

namespace {
struct Stand : HeroScreenFixture {
    int priceOn(const char* tag) { return std::stoi(RolePropertyPanel::instance->node().below(tag)->child("labPrice")->component<Label>()->text()); }
    void ownAllHeroes() {
        for (int hero = KNIGHT; hero < KNIGHT + RoleConfig::RoleCount(); ++hero)
            own(hero, 1);
    }
};
}  // namespace

TEST_CASE_FIXTURE(Stand, "the pack's page lies between the last hero and the first, until the player has them all") {
    showHero(KNIGHT);
    press("btnLeft");
    CHECK(!text("buyLabel").empty());
    press("btnLeft");
    CHECK(data.CurSelectRoleIdInUI == 105);
    ownAllHeroes();
    press("btnRight");
    CHECK(data.CurSelectRoleIdInUI == KNIGHT);
    CHECK(text("buyLabel").empty());
}

TEST_CASE_FIXTURE(Stand, "who has the carrier's card can buy the month card, whatever his edition") {
    bool card = false;
    SUBCASE("with it") { card = true; }
    SUBCASE("with another one") {}
    settings.set(card ? "sim_carrier=Wessa" : "sim_carrier=Dalvo");
    for (const char* edition : {"platform=android", "platform=ios", "channel_id=3000000"}) {
        CAPTURE(edition);
        settings.set(edition);
        showHero(KNIGHT);
        CHECK(RolePropertyPanel::instance->node().below("m_objectMonth")->shown() == card);
        RolePropertyPanel::close();
    }
}

TEST_CASE_FIXTURE(Stand, "only a level swipe above the stand switches heroes") {
    showHero(KNIGHT);
    drag({100, 100}, {-100, 110});
    CHECK(data.CurSelectRoleIdInUI == NINJA);
    drag({100, 100}, {0, 300});
    drag({100, -240}, {-100, -240});  // this turns her
    drag({100, 100}, {81, 100});
    CHECK(data.CurSelectRoleIdInUI == NINJA);
    drag({100, 100}, {121, 100});
    CHECK(data.CurSelectRoleIdInUI == KNIGHT);
}

// A tap during which the thumb slid a little turned the page, too, and bought the next hero.
TEST_CASE_FIXTURE(Stand, "a finger on a price either buys the hero or leads to the next one") {
    showHero(NINJA);
    give(ItemID::Coin, 100'000);
    const Vec2 key = canvas.fromWorld(RolePropertyPanel::instance->node().below("btnUnlock")->worldPosition());
    drag(key, key - Vec2{60, 0});
    CHECK(data.CurSelectRoleIdInUI == WITCH);
    drag(key, key + Vec2{60, 0});
    CHECK(coins() == 100'000);
    drag(key, key - Vec2{39, 0});
    CHECK(data.CurSelectRoleIdInUI == NINJA);
    CHECK(owned(NINJA) == 1);
}

// The tap on the weapon's key and the one on its back button were taken for one swipe.
TEST_CASE_FIXTURE(Stand, "who comes back from the weapon finds the same hero, and his way further back") {
    int closed = 0;
    showHero(KNIGHT, [&] { ++closed; });
    press("btnWeapon");
    REQUIRE(shown() == "WeapPropertyPanel");
    press("btnBack");
    CHECK(data.CurSelectRoleIdInUI == KNIGHT);
    CHECK(closed == 0);
    goBack();
    CHECK(closed == 1);
    CHECK(shown() == "");
}

TEST_CASE_FIXTURE(Stand, "a hero is unlocked once, for what his button says") {
    showHero(NINJA);
    const int price = std::stoi(text("labPrice"));
    give(ItemID::Coin, price - 1);
    press("btnUnlock");
    CHECK(told("金币不足"));
    CHECK(owned(NINJA) == 0);
    give(ItemID::Coin, 2 * price);
    RolePropertyPanel::instance->OnClickUnlockRole();
    RolePropertyPanel::instance->OnClickUnlockRole();
    CHECK(owned(NINJA) == 1);
    CHECK(coins() == price);
}

TEST_CASE_FIXTURE(Stand, "nobody sets out with a hero whom he doesn't own") {
    showHero(NINJA);
    SUBCASE("he is sent back to the first") {
        press("btnStartGame");
        CHECK(data.CurSelectRoleIdInUI == KNIGHT);
    }
    SUBCASE("or asked to buy her") {
        serverSays(R"("ShowBtUI":0)");
        give(ItemID::Coin, 4000);
        press("btnStartGame");
        press("btnConfirm");
        CHECK(owned(NINJA) == 1);
    }
    CHECK(top() == "RolePropertyPanel");
    CHECK(GameDataManager::getCurrentRoleId() == data.CurSelectRoleIdInUI);  // who will set out is owned, and the one on the page
}

TEST_CASE_FIXTURE(Stand, "each level costs what the page says, the sixth is his awakening, and the tenth is the last") {
    give(ItemID::Coin, 1'000'000);
    showHero(KNIGHT);
    press("btnShowUpgrade");
    for (int next = 2; next <= 10; ++next) {
        CAPTURE(next);
        const int left = coins() - priceOn(next == 6 ? "wakePrice" : "levelPrice");
        press(next == 6 ? "wakeup" : "btnLevelUp");
        CHECK(level(KNIGHT) == next);
        CHECK(coins() == left);
    }
    const int before = coins();
    give(ItemID::Diamond, 1000);
    RolePropertyPanel::instance->UpgradeRole();
    RolePropertyPanel::instance->OneKeyUpgrade();
    CHECK(text("labWord") == "已满级");
    CHECK(level(KNIGHT) == 10);
    CHECK(coins() == before);
    CHECK(owned(ItemID::Diamond) == 1000);
}

TEST_CASE_FIXTURE(Stand, "what the next level promises is what it brings") {
    give(ItemID::Coin, 1'000'000);
    showHero(KNIGHT);
    press("btnShowUpgrade");
    for (int next = 2; next <= 10; ++next) {
        CAPTURE(next);
        if (next == 6) {  // the awakening has a page of its own, and opens three other bars
            press("wakeup");
            continue;
        }
        const std::string promised = column("propertyAfter");
        CHECK(promised != column("propertyBefore"));
        press("btnLevelUp");
        seconds(2);  // the figures count up
        if (next != 5)
            CHECK(column("propertyBefore") == promised);
    }
}

TEST_CASE_FIXTURE(Stand, "one key wakes him, and then takes him to the top") {
    give(ItemID::Diamond, 179);
    showHero(KNIGHT);
    press("btnShowSuperWake");
    press("superWakeup");
    CHECK(level(KNIGHT) == 1);
    give(ItemID::Diamond, 180 + 600);
    press("superWakeup");
    CHECK(level(KNIGHT) == 6);
    press("btnQuickUpgrade");
    CHECK(level(KNIGHT) == 10);
    CHECK(owned(ItemID::Diamond) == 0);
}

TEST_CASE_FIXTURE(Stand, "the wings' dialog wakes a hero who is ready, and only him") {
    give(ItemID::Coin, 100'000);
    own(KNIGHT, 4);
    showHero(KNIGHT);
    press("btnShowUpgrade");
    press("wakeUpIcon");
    press("wakeButton");
    CHECK(level(KNIGHT) == 4);
    goBack();
    press("btnLevelUp");
    press("wakeUpIcon");
    press("wakeButton");
    CHECK(level(KNIGHT) == 6);
    CHECK(RoleWakeUI::instance->node().below("labWord")->component<Label>()->text() == "升级");
}

TEST_CASE_FIXTURE(Stand, "the guide gives one level for nothing, and doesn't hold a hero who has none left") {
    for (const int from : {1, 10}) {
        CAPTURE(from);
        own(KNIGHT, from);
        RolePropertyPanel::Show(SELECT_INDEX::UPGRADE, "", {}, false, true);
        seconds(0.7);
        RolePropertyPanel::instance->UpgradeRole();
        RolePropertyPanel::instance->UpgradeRole();
        CHECK(level(KNIGHT) == std::min(from + 1, 10));
        goBack();
        CHECK(!RolePropertyPanel::isOpen());
    }
}

TEST_CASE_FIXTURE(Stand, "on the page of the elements the fifth hero is bought after a question") {
    ItemManager::instance->GetItem(104).setLevel(0);
    give(ItemID::Coin, 1'000'000);
    give(ItemID::Diamond, 5000);
    showHero(104);
    RolePropertyPanel::instance->SetCurrentSelectIndex(SELECT_INDEX::ROLE5);
    seconds(0.7);
    press("btnCallRole");
    CHECK(owned(104) == 0);
    press("btnConfirm");
    CHECK(owned(104) == 1);
    CHECK(coins() + owned(ItemID::Diamond) < 1'005'000);
}

TEST_CASE_FIXTURE(Stand, "the pack of all heroes comes for money or not at all") {
    showHero(KNIGHT);
    SUBCASE("on its page") { press("btnLeft"); }
    SUBCASE("in its dialog") {
        RoleDoubleGiftUI::Show();
        seconds(0.7);
    }
    SUBCASE("among the other packs") {
        press("btnLeft");
        press("btnMorePacks");
    }
    const char* const button = RoleDoubleGiftUI::isOpen() ? "btnBuy" : top() == "RoleGifUI" ? "heroPack" : "btnBuyAll";
    press(button);
    CHECK(owned(NINJA) == 0);
    settings.set("payments=grant");
    press(button);
    CHECK(RoleConfig::hasOwnedAllRole());
}

TEST_CASE_FIXTURE(Stand, "the discount takes the place of the price at one hero, for two minutes") {
    serverSays(R"("ShowCheapPos":2)");
    PlayerUtils::Save("HadShownLuckyComeAni", 1);
    showHero(WITCH);
    press("btnLeft");
    CHECK(!text("labWord").empty());  // who can't pay with money keeps the usual key
    press("btnRight");
    settings.set("payments=grant");
    CHECK(text("btnCheap").empty());
    press("btnLeft");
    CHECK(text("labWord").empty());
    SUBCASE("taken") {
        press("btnCheap");
        CHECK(owned(NINJA) == 1);
        CHECK(!UIBigGiftsManager::CanBuyWarriorGift());
    }
    SUBCASE("sold as the gift itself, in the shop that he opens over the page") {
        UIBigGifts::Show(BigGiftsType::Warrior, BigGiftsShowPostion::SelectModelUI);
        seconds(0.7);
        press("btnBuy");
        CHECK(!UIBigGiftsManager::CanBuyWarriorGift());
        CHECK(!text("labWord").empty());
    }
    SUBCASE("run out") {
        seconds(59);
        CHECK(text("timeLeftLabel") == "01:00");
        seconds(60);
        give(ItemID::Diamond, 5000);
        press("btnUnlock");  // he meant the discount, which has just gone
        CHECK(owned(NINJA) == 0);
        press("btnLeft");
        press("btnRight");
        CHECK(!text("labWord").empty());
    }
    CHECK(text("btnCheap").empty());
}

TEST_CASE_FIXTURE(Stand, "who was woken for money is shown on his own page, also at the discount") {
    settings.set("payments=grant");
    table("pay_config", "PayConfigItem", {"<id>1012</id><priceInMoney>6</priceInMoney>", "<id>5005</id><priceInMoney>0.1</priceInMoney>"});
    const char* key = "superWakeup";
    SUBCASE("at his price") {}
    SUBCASE("at the discount") {
        serverSays(R"("ShowCheapPos":1)");
        PlayerUtils::Save("HadShownLuckyComeAni", 1);
        key = "btnCheap";
    }
    showHero(KNIGHT);
    press("btnShowSuperWake");
    press(key);
    CHECK(level(KNIGHT) == 6);
    CHECK(text("btnStartGame") == "出 发");
}

TEST_CASE_FIXTURE(Stand, "tables that are replaced under the open screen count for the next purchase") {
    give(ItemID::Coin, 1000);
    showHero(KNIGHT);
    press("btnShowUpgrade");
    for (const char* name : {"role_level_config_", "role_shown_config_", "items"})
        tableText(name, files.text(textOf("content/tables/{}.xml", name)));
    table("pay_config", "PayConfigItem", {"<id>1002</id><priceInCoin>750</priceInCoin>"});
    press("btnLevelUp");
    CHECK(level(KNIGHT) == 2);
    CHECK(coins() == 250);
}

TEST_CASE_FIXTURE(Stand, "the arena admits only a hero who is owned, and leads back to him") {
    showHero(NINJA);
    press("btnArena");
    REQUIRE(top() == RolePropertyPanel::Name);
    press("btnArena");
    CHECK(top() == "Arena01_PvpMainPanel");
    goBack();
    CHECK(top() == RolePropertyPanel::Name);
}
