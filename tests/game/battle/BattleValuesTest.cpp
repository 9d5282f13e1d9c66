#include "engine/widgets/Sprite.h"
#include "game/basics/enemyBloodPlane.h"
#include "game/battle/rules/ArenaDataManager.h"
#include "game/battle/rules/PVEFigterManager.h"
#include "game/battle_screens/UIArenaBloodFly.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(MenuFixture, "the fight value counts what is owned, and wings from the sixth level") {
    const RoleShownConfig& knight = RoleConfig::getRoleShownConfig(HeroId(100));
    const auto value = [] { return PVEFigterManager::CalcPVEFighter(100, -1, 101, 32); };
    give(100, 1);
    ItemManager::instance->UpgradeItemTo(100, 5);
    const float bare = value();
    CHECK(bare == knight.attackInit + 5 * knight.attackLevelUp);

    ItemManager::instance->UpgradeItemTo(100, 6);
    const float woken = value();
    CHECK(woken - bare == knight.attackLevelUp + knight.wingAttackInit + knight.wingAttackLevelUp);

    give(1100, 1);
    give(1101, 1);
    CHECK(value() - woken == WeaponConfig::getWeaponVO(WeaponId(1100))->GetAttack() + WeaponConfig::getWeaponVO(WeaponId(1101))->GetAttack());
}

TEST_CASE_FIXTURE(MenuFixture, "the day's fight count starts again at midnight") {
    PVEFigterManager::setFigherCount(4);
    clock.setForward(11.9 * 3600);
    CHECK(PVEFigterManager::FigherCount() == 4);
    clock.setForward(0.2 * 3600);
    CHECK(PVEFigterManager::FigherCount() == 0);
}

TEST_CASE_FIXTURE(MenuFixture, "a cursor bar that the table lacks has five equal zones") {
    const ArenaDataManager& arena = *newNode("arena").add<ArenaDataManager>();
    CHECK(arena.GetCursorBackRationVO(1).fRation3_Crit == doctest::Approx(0.14));
    CHECK(arena.GetCursorBackRationVO(7).fRation3_Crit == doctest::Approx(0.2));
}

TEST_CASE_FIXTURE(MenuFixture, "a flying number shows its last three digits until it is gone") {
    struct Case {
        int number;
        std::string shown;
    };
    for (const Case& c : {Case{120, "120"}, Case{1005, "5"}, Case{0, ""}}) {
        CAPTURE(c.number);
        const Ref<Node> number = scene.templates.copy("screens/battle/parts/blood_fly", newNode("place"));
        int calls = 0;
        number->component<UIArenaBloodFly>()->Show(c.number, true, true, [&] { ++calls; });
        seconds(0.4);  // in flight
        std::string shown;
        number->eachBelow<Sprite>([&](Sprite& digit) { shown += digit.picture(); }, false);
        CHECK(shown == c.shown);
        seconds(1);
        CHECK(calls == 1);
        CHECK(!number);
    }
}

TEST_CASE_FIXTURE(MenuFixture, "an enemy's bar drains after a loss and ignores a rise") {
    enemyBloodPlane& bar = *newNode("bar").add<enemyBloodPlane>();
    bar.Reset(100, 1);
    CHECK(!bar.lose(60));
    seconds(0.25);
    CHECK(bar.fill() == doctest::Approx(0.7));
    bar.SetReduceBlood(90);
    seconds(1);
    CHECK(bar.fill() == doctest::Approx(0.4));
    CHECK(bar.lose(200));
}
