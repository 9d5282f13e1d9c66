/*
 * Follows the ways that lead from the map to the weapon screen and checks which pages are shown
 * after going back. OnMap prepares coins and strength before it opens the map, and waits until the
 * map has settled. One way starts at a level that asks for a better weapon, others at the map's
 * own button, at a gift and at the older description of a level.
 */
#include "game/activities/rules/PrizeCupDataManager.h"
#include "game/boot/bridges/ModelLevelImpl.h"
#include "game/core/G_DataType.h"
#include "game/level_map/GameLevelDescUI.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/GameStringConfig.h"
#include "game/level_map/rules/LevelStart.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/older/levels/ModelLevel_LevelDesc.h"
#include "tests/game/heroes/HeroScreenFixture.h"

namespace {
struct OnMap : HeroScreenFixture {
    static constexpr int SWORD = 1100, NEEDS_A_WEAPON = 22;
    ModelLevelImpl game;

    OnMap() {
        newNode("cups").add<PrizeCupDataManager>();
        give(ItemID::Coin, 5000);
        give(ItemID::Physical, 100);
        ModelLevel_Gamelevel::Show(false, false);
        seconds(20);
    }
};
}  // namespace

TEST_CASE_FIXTURE(OnMap, "a weapon bought on the advice of the map counts for the level that asked for it") {
    const LittleLevelData& level = *ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(NEEDS_A_WEAPON));
    level.SaveState(LockState::Open);
    // The hero gets just the level that is asked for, so that the weapon is all he lacks.
    own(ItemID::Role1, level.minRoleLevel);
    GameLevelDescUI::Show(LevelId(NEEDS_A_WEAPON));
    seconds(0.7);
    press("btnStar");
    press("button2");
    REQUIRE(shown() == "WeapPropertyPanel");
    press("objBtnUpgrade");
    own(SWORD, level.minWeaponLevel);
    goBack();
    CHECK(shown() == "Game_LevelPanel NoteUpgradeUI");
    CHECK(GameDataManager::getVali(G_DataType::Weapon_Id) == SWORD);
    // Asked twenty times, so that a hint that comes up only now and then would be noticed too.
    for (int i = 0; i < 20; ++i)
        CHECK(!LevelStart::hint(level).page);
}

TEST_CASE_FIXTURE(OnMap, "the ways to the weapon lead back to the map") {
    own(SWORD, 1);
    SUBCASE("its door") { press("btnEnchant"); }
    SUBCASE("a gift") { game.ShowPage(ModelLevelImpl::WeaponPage, false, {}, SWORD); }
    seconds(0.7);
    REQUIRE(shown() == "WeapPropertyPanel");
    goBack();
    CHECK(shown() == "Game_LevelPanel");
}

// The map once stayed visible and at work below the weapon screen.
TEST_CASE_FIXTURE(OnMap, "the older description of a level leads to the weapon and back") {
    newNode("texts").add<GameStringConfig>();
    ModelLevel_LevelDesc::Show(LevelId(NEEDS_A_WEAPON));
    seconds(0.7);
    press("AnotherBtn");
    CHECK(shown() == "WeapPropertyPanel");
    // The weapon screen stood alone before this; the map and the description have to return
    // together.
    goBack();
    CHECK(shown() == "Game_LevelPanel LevelDescPanel");
}
