#include "game/boot/bridges/ModelLevelImpl.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PlayerUtils.h"
#include "game/events/rules/NewYearPurchaseMessage.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/loading/LoadingInGame.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>
#include <functional>

namespace {
struct Connected : MenuFixture {
    static constexpr int HERO = 100, SWORD = 1100, GREAT_SWORD = 1101, FIRST_ENCHANTMENT = 1200, PET = 31;
    ModelLevelImpl game;
    ItemManager& items = ItemManager::current();
    int answers = 0;
    CallBack_Void answer = [this] { ++answers; };
    CallBack_Void_B yes = [this](bool sold) { answers += sold; };

    Connected() {
        pass(0.1);
        give(HERO, 1);
        data.InitUserData(HeroId(HERO));
    }
};
}  // namespace

TEST_CASE_FIXTURE(Connected, "what is sold for money is granted, or nothing happens at all") {
    give(SWORD, 1);
    give(PET, 1);
    game.ActivePet(PET);
    const NewYearPurchaseMessage pack{{{ItemID::PAOZHU, 3}}, 500, 70};
    struct Case {
        const char* what;
        std::function<void()> ask;
        std::function<int()> look;
        int granted;
    };
    const Case cases[] = {
        {"coins", [&] { game.OnToolsAdd(ItemID::Coin, 0, answer, 71); }, [&] { return owned(ItemID::Coin); }, 10'000},
        {"for energy", [&] { game.BuyPhysic(answer, 71); }, [&] { return owned(ItemID::Diamond); }, 70},
        {"a pack", [&] { game.BuyCrystalStone(pack, answer); }, [&] { return owned(ItemID::PAOZHU); }, 3},
        {"an enchantment", [&] { game.EnchantCurRoleWeapon(yes); }, [&] { return items.level(FIRST_ENCHANTMENT); }, 501},
        {"the next sword", [&] { game.OneKeyUpgradeWeapon(answer); }, [&] { return GameDataManager::getVali(G_DataType::Weapon_Id); }, GREAT_SWORD},
        {"the pet's form", [&] { game.OneKeyUpgradePet(answer); }, [&] { return PetManager::getPet(PetId(PET))->EvolveLevel(); }, 2},
        {"the hero", [&] { game.OneKeyUpgradeRole(answer); }, [&] { return items.level(HERO); }, 10},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        answers = 0;
        const std::string before = items.GetItemDataString();
        settings.set("payments=refuse");
        c.ask();
        CHECK(answers == 0);
        CHECK(items.GetItemDataString() == before);
        settings.set("payments=grant");
        c.ask();
        CHECK(answers == 1);
        CHECK(c.look() == c.granted);
    }
}

TEST_CASE_FIXTURE(Connected, "offers for what the player hasn't are answered at once and change nothing") {
    const std::string before = items.GetItemDataString();
    game.EnchantCurRoleWeapon(yes);
    game.OneKeyUpgradeWeapon(answer);
    game.OneKeyUpgradePet(answer);
    CHECK(answers == 3);
    game.BuyCrystalStone({{{ItemID::PAOZHU, 3}}, 500, 0}, answer);  // topped up by nothing, it must not try for ever
    CHECK(answers == 3);
    CHECK(items.GetItemDataString() == before);
}

// A run's scene has only the figure and the skills of the hero who came with it.
TEST_CASE_FIXTURE(Connected, "again runs who was chosen meanwhile, after loading him") {
    struct Run : UI_Game_Interface {
        int starts = 0;
        void StartRun() override { ++starts; }
    } run;
    NimUIInterface::RegisterGameInterface(run);
    GameDataManager::setStatus(GameStatus::Running);
    game.ReStartGame();
    CHECK(run.starts == 1);
    data.chooseHero(HeroId(103));  // He isn't the player's.
    game.ReStartGame();
    CHECK(run.starts == 2);
    CHECK(GameDataManager::getCurrentRoleId() == HERO);
    CHECK_FALSE(panels.IsShown(LoadingInGame::Name));

    give(103, 1);
    CHECK(GameDataManager::getCurrentRoleId() == HERO);
    game.ReStartGame();
    CHECK(run.starts == 2);
    CHECK(GameDataManager::getCurrentRoleId() == 103);
    CHECK(panels.IsShown(LoadingInGame::Name));
}

TEST_CASE_FIXTURE(Connected, "the level of a weapon counts those before it") {
    CHECK(game.getLevels(0) == -1);
    CHECK(game.getLevels(HERO) == 0);
    CHECK(game.getLevels(SWORD) == 0);
    WeaponConfig::UpgradeWeapon(WeaponId(SWORD), true);
    WeaponConfig::QuickUpgradeWeapon(WeaponId(SWORD));
    CHECK(game.getLevels(GREAT_SWORD) == 6);
    CHECK(game.CheckWeaponInfo(GREAT_SWORD));
    CHECK_FALSE(game.CheckWeaponInfo(SWORD));
}

// The level after the gift advised to get the very weapon that he had just been given.
TEST_CASE_FIXTURE(Connected, "a weapon that is a gift is carried at once") {
    give(SWORD, 1);
    game.ShowPage(ModelLevelImpl::WeaponPage, true, {}, SWORD);
    CHECK(GameDataManager::getVali(G_DataType::Weapon_Id) == SWORD);
}

// The hero screen keeps a number for each hero that it has shown. With coins for a hero it went on counting until the memory was full.
TEST_CASE_FIXTURE(Connected, "a page for what is no hero or weapon shows the player's own") {
    give(ItemID::Coin, 1);
    give(PET, 1);
    for (const int item : {-1, 0, int(ItemID::Coin), PET, 2'000'000'000}) {
        CAPTURE(item);
        game.ShowPage(ModelLevelImpl::HeroUpgradePage, false, {}, item);
        pass(0.5);
        CHECK(RolePropertyPanel::GetRoleID().value == HERO);
        game.ShowPage(ModelLevelImpl::WeaponPage, false, {}, item);
        pass(0.5);
        CHECK(game.GetCurRoleID() == HERO);
        back();
        back();
    }
}

TEST_CASE_FIXTURE(Connected, "a suggestion is about what can still grow") {
    const auto suggested = [&](int about) {
        const Receive_Data_structure shown = game.GetCurLevelShowIndex(about);
        CHECK(shown.Cur_describe.find_first_of("%|") == std::string::npos);
        return textOf("{} {} {}", shown.type, shown.itemId, shown.count);
    };
    CHECK(suggested(0) == "0 1100 0");
    CHECK_FALSE(game.GetCurLevelShowIndex(0).flag);
    items.UpgradeItemTo(HERO, 3);
    CHECK(suggested(2) == "2 100 2");
    give(SWORD, 1);
    CHECK(suggested(0) == "-1 100 0");
    items.UpgradeItemTo(HERO, 7);  // woken: once he was told of −2 steps
    CHECK(suggested(2) == "1 1100 4");
}

TEST_CASE_FIXTURE(Connected, "only the first thirty results are logged, but all are banked") {
    GameDataManager::setVal(G_DataType::Coin_Collection, 10);
    for (int time = 0; time < 32; ++time)
        game.OnLevelResult(true);
    CHECK(PlayerUtils::GetInt("dead_log_time") == 30);
    CHECK(owned(ItemID::Coin) == 320);
}
