#include "game/boot/bridges/GameInterface.h"
#include "engine/draw/Trail.h"
#include "engine/widgets/ProgressBar.h"
#include "game/loading/LoadingInGame.h"
#include "game/run_screens/display/FingerTrail.h"
#include "tests/game/run_screens/DisplayFixture.h"
#include <doctest/doctest.h>

namespace {
struct BridgeFixture : DisplayFixture {
    GameInterface screens;
};
}  // namespace

TEST_CASE_FIXTURE(BridgeFixture, "without a display the run's requests pass, and its lesson of the mech doesn't hold it") {
    screens.ShowFruitWord(20);
    screens.UpdateComboCount(-1);
    screens.PlayQuenthBossAngry();
    screens.ShowUIGameRun(true);
    screens.SetEffectionActive(true);
    bool read = false;
    screens.SetGuidMech([&] { read = true; });
    CHECK(read);
    CHECK(shown().empty());
}
TEST_CASE_FIXTURE(BridgeFixture, "the display gives way to the great blow, and doesn't come back over a run that has ended meanwhile") {
    run(0);
    screens.ShowUIGameRun(false);
    CHECK(shown().empty());
    screens.ShowUIGameRun(true);
    CHECK(shown() == GameRunUI::Name);
    screens.ShowUIGameRun(false);
    pickUp(PickUpEvent::TYPE_KILL, 0);  // a lesson can't do without it
    CHECK(shown() == GameRunUI::Name);
    screens.ShowUIGameRun(false);
    GameRunUI::Hide(false);
    screens.ShowUIGameRun(true);
    CHECK(shown().empty());
}
TEST_CASE_FIXTURE(BridgeFixture, "a blow on the holiday boss reaches his bar") {
    run(HOLIDAY_BOSS);
    screens.ChangeNianBossHp(screens.GetCurrentNianBossHp() / 2);
    seconds(1);
    CHECK(part("foreground").component<ProgressBar>()->value() == doctest::Approx(0.5).epsilon(0.01));
}
TEST_CASE_FIXTURE(BridgeFixture, "the trail follows a finger only while it strikes") {
    run(0);
    display().trail->setActive(true);
    screens.SetEffectionPosition({40, 50, -100});
    CHECK(part("blade").component<Trail>()->growing);
    display().trail->setActive(false);
    screens.SetEffectionPosition({300, 300, -100});
    CHECK(!part("blade").component<Trail>()->growing);
    CHECK(display().trail->node().localPosition() == Vec3{40, 50, 0});
}
TEST_CASE_FIXTURE(BridgeFixture, "only the four tools of the older display can be asked for") {
    screens.setToolsIndex(ITEM_MUSTKILL, 0);
    screens.setToolsIndex(ITEM_MAGNET, 0);
    const auto slots = [] {
        std::string all;
        for (int slot = 0; slot < 5; ++slot)
            all += NimUIInterface::instance->getToolsIndex(slot) ? '-' : '0';
        return all;
    };
    CHECK(slots() == "---0-");
}
TEST_CASE_FIXTURE(BridgeFixture, "a hero's level is found by his item or his index, and his wings come with his waking") {
    run(0);
    CHECK(screens.GetWingValue() == 0);
    ItemManager::instance->UpgradeItemTo(ItemID::Role1, 6);
    CHECK(screens.GetHeroLevel(0) == 6);
    CHECK(screens.GetHeroLevel(ItemID::Role1) == 6);
    CHECK(screens.GetWingValue() > 0);
}

TEST_CASE_FIXTURE(BridgeFixture, "what a run asked the panels to show doesn't outlast its scene") {
    screens.SetWarning(true);
    screens.SetCheckAddHp(5);
    LoadingInGame::Show(LoadingInGame::Menu);
    frames();
    CHECK(!screens.GetWarning());
    CHECK(NimUIInterface::instance->getCheckAddHP() == 0);
}
TEST_CASE_FIXTURE(BridgeFixture, "a better weapon strikes harder, from the moment in which it is bought") {
    const auto blow = [&] { return screens.GetRoleCurrentAttack(-1); };
    frames();
    data.InitUserData(HeroId(ItemID::Role1));
    const int bare = int(RoleConfig::getRoleLevelInfo(HeroId(ItemID::Role1))->attack);
    CHECK(blow() == bare);
    const WeaponId first = RoleConfig::getRoleWeaponIdByIndex(HeroId(ItemID::Role1), 0),
                   second = RoleConfig::getRoleWeaponIdByIndex(HeroId(ItemID::Role1), 1);
    for (const auto& [weapon, level] : {std::pair(first, 1), {first, 3}, {second, 1}}) {
        CAPTURE(weapon.value);
        CAPTURE(level);
        if (!ItemManager::instance->owns(weapon.value))
            WeaponConfig::UpgradeWeapon(weapon, true, 0);
        ItemManager::instance->UpgradeItemTo(weapon.value, level);
        CHECK(blow() == bare + int(WeaponConfig::getWeaponLevelInfo(weapon, level)->attackAdd));
    }
}
