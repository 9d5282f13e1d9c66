/*
 * Plays through the weapon page as a player would: buying, upgrading, evolving and enchanting,
 * with the prompts that lead to it or away from it. Forge supplies the real bridge between the
 * weapon rules and the game, opens the page and lets it settle. Most checks read a price or a
 * promise from a label before a press and compare it with what is owned afterwards. What a label
 * says must therefore be read first, as the press changes it.
 */
#include "game/weapons/WeaponPropertyPanel.h"
#include "game/boot/bridges/WeaponInfImpl.h"
#include "game/core/G_DataType.h"
#include "game/core/PayLogInfo.h"
#include "game/core/PlayerUtils.h"
#include "game/prompts/CollectWeaponUI.h"
#include "game/shop/MissionOrderLogic.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "game/weapons/rules/WeaponEnchantManager.h"
#include "game/weapons/rules/WeaponEnchanting.h"
#include "tests/game/heroes/HeroScreenFixture.h"

namespace {
struct Forge : HeroScreenFixture {
    static constexpr int SWORD = 1100, BETTER_SWORD = 1101, BEST_SWORD = 1110, FRAGMENT = 1043, FIRST_STAGE = 1200;
    WeaponInfImpl bridge;

    void show(EnterWeaponFrom from = EnterWeaponFrom::Normal, bool guided = false) {
        WeaponPropertyPanel::Show(from, "", {}, guided);
        // Lets time pass before the test goes on, as the page isn't ready for presses in its first
        // frame.
        seconds(0.7);
    }
    int carried() { return GameDataManager::getVali(G_DataType::Weapon_Id); }
    // A step may cost either coins or diamonds, and the sum lets one check serve for both.
    int money() { return coins() + owned(ItemID::Diamond); }
};
}  // namespace

TEST_CASE_FIXTURE(Forge, "one button leads from no weapon to the best at its top, each step for what it says") {
    give(ItemID::Coin, 5'000'000);
    give(ItemID::Diamond, 5000);
    show();
    for (int taps = 0; text("labWord") != "已满级"; ++taps) {
        // Ends the test if the page never says that all is done, instead of looping for ever.
        REQUIRE(taps < 400);
        // The label shows the price of the coming step and changes once the step is made.
        const int left = money() - std::stoi(text("labPrice"));
        WeaponPropertyPanel::instance->OnClickUpgrade();
        REQUIRE(money() == left);
        seconds(taps < 2 ? 0.7 : 0.05);
    }
    CHECK(level(BEST_SWORD) == 5);
    CHECK(carried() == BEST_SWORD);
    const int before = money();
    // At the top neither button may take anything.
    WeaponPropertyPanel::instance->OnClickUpgrade();
    WeaponPropertyPanel::instance->OnClickOneKeyUpgrade();
    CHECK(money() == before);
}

// A weapon that can evolve has no columns any more. Its story once named the values of its first level there.
TEST_CASE_FIXTURE(Forge, "what the next level promises is what it brings, also at the top") {
    give(ItemID::Coin, 5'000'000);
    for (const int weapon : {SWORD, BETTER_SWORD, BEST_SWORD}) {
        own(weapon, 1);
        show();
        for (int next = 2; next <= 5; ++next) {
            CAPTURE(weapon);
            CAPTURE(next);
            const std::string promised = column("rlAfter");
            CHECK(promised != column("rlBefore"));
            // One press may be just a part of a level, so this goes on until the level is reached.
            while (level(weapon) < next)
                press("objBtnUpgrade");
            // Opens the page anew, so that the values come from the new level and not from what
            // the page still showed.
            goBack();
            show();
            // At level 5 the first two weapons can evolve and show labValues instead of the
            // columns, while the last one keeps them.
            if (next < 5 || weapon == BEST_SWORD) {
                CHECK(column("rlBefore") == promised);
                continue;
            }
            std::string told = text("labValues");
            // The wide space takes three bytes in UTF-8, hence the 3.
            told.replace(told.find("　"), 3, " ");  // as wide as a character, between the two values
            CHECK_MESSAGE(promised.starts_with(told), told, " instead of ", promised);
        }
        goBack();
    }
}

TEST_CASE_FIXTURE(Forge, "who lacks the coins gets the weapon only after a top-up") {
    show();
    press("objBtnUpgrade");
    CHECK(owned(SWORD) == 0);
    settings.set("payments=grant");
    press("objBtnUpgrade");
    CHECK(owned(SWORD) == 1);
    // The top-up brought 10,000 coins, of which the weapon took 300.
    CHECK(coins() == 10'000 - 300);
}

TEST_CASE_FIXTURE(Forge, "one key brings the next weapon, also from its preview, and is recorded") {
    give(ItemID::Diamond, 5000);
    own(SWORD, 1);
    show();
    // Each subcase runs the whole test once more from the start, and both ways must end in the
    // same checks.
    SUBCASE("its own button") { press("btnOneKeyUpgrade"); }
    SUBCASE("the preview") {
        press("advanceButton");
        press("objBtnUpgrade");
    }
    CHECK(level(SWORD) == 5);
    CHECK(carried() == BETTER_SWORD);
    CHECK(PlayerUtils::GetString("QUICKUPGRADE_WEAPON").starts_with("1100"));
}

// An egg can bring a weapon while the screen waits below the draw. He once paid for it again.
TEST_CASE_FIXTURE(Forge, "back from the egg draw, the page shows the weapon that the egg brought") {
    own(SWORD, 1);
    WeaponPropertyPanel::ShowForce(EnterWeaponFrom::Normal, "", {}, false, WeaponId(SWORD));
    REQUIRE(WeaponPropertyPanel::instance->mCurWeapInfo.value == SWORD);
    WeaponPropertyPanel::instance->node().setActive(false);
    own(BETTER_SWORD, 1);
    // Coming back into view must make the page choose its weapon again. Without that it would
    // still offer the old one.
    WeaponPropertyPanel::instance->node().setActive(true);
    CHECK(WeaponPropertyPanel::instance->mCurWeapInfo.value == BETTER_SWORD);
}

TEST_CASE_FIXTURE(Forge, "the guide holds the player until he has tried, also if he can't pay") {
    // The weapon costs 300, so 299 is one coin short.
    SUBCASE("he can") { give(ItemID::Coin, 300); }
    SUBCASE("he can't") { give(ItemID::Coin, 299); }
    show(EnterWeaponFrom::Normal, true);
    goBack();
    // Going back has no effect before the first try. Even a try that fails for lack of coins
    // releases the player.
    REQUIRE(WeaponPropertyPanel::isOpen());
    press("objBtnUpgrade");
    press("btnBack");
    CHECK(!WeaponPropertyPanel::isOpen());
}

TEST_CASE_FIXTURE(Forge, "an enchantment takes fragments, once for two fingers, and is kept by who leaves while its bar runs") {
    own(SWORD, 1);
    show(EnterWeaponFrom::GameLevelPanel);
    const int before = level(FIRST_STAGE);
    press("btnEnchant");
    CHECK(told("材料不足"));
    CHECK(level(FIRST_STAGE) == before);

    give(FRAGMENT, 50);
    const int price = std::stoi(text("needNumLabel"));
    // The message stands for a second finger that arrives while the bar of the first still runs.
    // One price may be taken for both.
    tap("btnEnchant");
    WeaponPropertyPanel::instance->node().send("OnClickEnchant");
    back();
    CHECK(owned(FRAGMENT) == 50 - price);
    show(EnterWeaponFrom::GameLevelPanel);
    // The page was left before the bar had ended, so a value above 0 shows that the progress was
    // kept.
    CHECK(std::stoi(text("valueLabel")) > 0);
}

TEST_CASE_FIXTURE(Forge, "a full stage asks for the next weapon, which opens the next stage, until all are full") {
    give(ItemID::Diamond, 50'000);
    own(SWORD, 1);
    show();
    press("enchantEntry");
    // Three stages have to be filled, with an evolution after the first and the second, as the
    // next weapon opens one more stage.
    for (const char* words : {"超级附魔", "一键进化", "超级附魔", "一键进化", "超级附魔"}) {
        REQUIRE(text("superLabel").ends_with(words));
        // The label begins with the price, which std::stoi reads up to the first character that
        // isn't a digit.
        const int left = owned(ItemID::Diamond) - std::stoi(text("superLabel"));
        press("superEnchantBtn");
        seconds(1);
        CHECK(owned(ItemID::Diamond) == left);
    }
    CHECK(text("superLabel") == "附魔已满级");
    CHECK(PayIntent::current().last.type == PayReason::Upgrade_Weapon);
    // Stages count from 0, so 2 is the third.
    CHECK(WeaponEnchanting::highestFullStage(WeaponId(BEST_SWORD)) == 2);
    goBack();
    // The first step back leaves just the enchanting, with the weapon page still open below it.
    CHECK(text("superLabel").empty());
    CHECK(WeaponPropertyPanel::isOpen());
}

TEST_CASE_FIXTURE(Forge, "a skill's prompt sells the weapon that has it, in its turn") {
    give(ItemID::Coin, 300);
    give(ItemID::Diamond, 5000);
    show();
    const Ref<Node> motes = WeaponPropertyPanel::instance->node().below("motes");
    // The second skill belongs to the second weapon, so its first offer sells nothing while the
    // first weapon is missing, and -1 remains. The same offer works once the first has been
    // bought.
    for (const auto& [skill, weapon] : {std::pair{"skill2", -1}, {"skill1", SWORD}, {"skill2", BETTER_SWORD}}) {
        CAPTURE(weapon);
        press(skill);
        // The motes are off while the prompt is open and must come back with the page.
        CHECK_FALSE(motes->active());
        press("btnDeal");
        CHECK(carried() == weapon);
        CHECK(top() == WeaponPropertyPanel::Name);
        CHECK(motes->active());
    }
}

TEST_CASE_FIXTURE(Forge, "the weapon of a hero who is missing suggests him, until he is bought") {
    give(ItemID::Coin, 4000);
    show();
    // The weapon comes from outside while the page is open, and the page has to notice it by
    // itself.
    ItemManager::instance->AddItem(1102, 1);
    seconds(0.7);
    press("btnUnlockRole");
    press("btnUnlock");
    CHECK(owned(NINJA) == 1);
    CHECK(coins() == 0);
    CHECK(top() == WeaponPropertyPanel::Name);
    CHECK(!WeaponPropertyPanel::instance->node().below("badge")->shown());
}

TEST_CASE_FIXTURE(Forge, "a weapon found in a run can be bought, and the result comes either way") {
    GameDataManager::setVal(G_DataType::Game_Level, ENDLESS);
    CollectWeaponUI::Show(WeaponId(SWORD));
    seconds(0.7);
    press("btnBuy");
    // Without coins the purchase fails, and the prompt must stay so that the player can still
    // decide.
    REQUIRE(top() == CollectWeaponUI::Name);
    SUBCASE("bought") {
        give(ItemID::Coin, 300);
        press("btnBuy");
        CHECK(carried() == SWORD);
    }
    SUBCASE("declined") { goBack(); }
    CHECK(top() == "ScoreCountUI");
}

TEST_CASE_FIXTURE(Forge, "the video that comes before the first weapon names the price that is still to pay") {
    settings.set("platform=ios");
    give(ItemID::Coin, 1000);
    show();
    const Node& button = *WeaponPropertyPanel::instance->node().below("objIosVideoBtn");
    REQUIRE(button.shown());
    const int left = coins() - std::stoi(text("labPrice"));
    WeaponPropertyPanel::instance->OnClickUpgrade();
    CHECK(coins() == left);
    // With the first weapon bought, the offer of a video has to go as well.
    CHECK(!button.shown());
}

TEST_CASE_FIXTURE(Forge, "tables that are replaced while an enchantment's bar runs lose nothing") {
    own(SWORD, 1);
    give(ItemID::Diamond, 1000);
    show();
    press("enchantEntry");
    tap("superEnchantBtn");
    // Loads the same text again while the bar runs, so no value changes, but whatever held on to
    // the old rows would lose them.
    for (const char* name : {"weapon_property_", "weapon_level_property_", "WeaponEnchantConfigList", "items", "pay_config"})
        tableText(name, files.text(textOf("content/tables/{}.xml", name)));
    seconds(2);
    CHECK(owned(FIRST_STAGE) == 1);
    press("superEnchantBtn");  // the weapon has no second stage, so it evolves
    CHECK(carried() == BETTER_SWORD);
}

// The page records the item of a stage. The order once took that for a weapon's id, and delivered nothing.
TEST_CASE_FIXTURE(Forge, "an ordered enchantment goes to the weapon that was enchanted") {
    // Looks up the item of a stage in the weapon's own configuration. at() fails loudly if the
    // stage doesn't exist.
    const auto stage = [](int index) {
        return WeaponEnchantInfo(*WeaponEnchantManager::instance->getConfig(WeaponId(BETTER_SWORD))).EnchantIdList.at(index);
    };
    give(ItemID::Diamond, 50'000);
    own(BETTER_SWORD, 1);
    show();
    press("enchantEntry");
    press("superEnchantBtn");
    REQUIRE(owned(stage(0)) == 1);
    // The order follows a purchase of the first stage, so it must deliver the second stage of the
    // same weapon.
    newNode("orders").add<MissionOrderLogic>()->MissionOrders(R"({"29": 1})");
    CHECK(owned(stage(1)) == 1);
}
