/*
 * Tests what surrounds a fight: counting and killing enemies, combos, strength, loot and healing.
 * Dummy is an enemy that does little more than count its deaths, and the fixture hangs each one
 * under GameControl's enemys, from where they are deleted together. Results are read back from the
 * dummies, the hero's attribute or a fake screen.
 */
#include "game/runner/GameConfig.h"
#include "engine/scene/Description.h"
#include "game/basics/Constants.h"
#include "game/enemies/EnemyBase.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/PlayerBloodManager.h"
#include "game/runner/fight/EnemyLoot.h"
#include "game/runner/items/ItemsFactory.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

struct Dummy : EnemyBase {
    int deaths = 0;
    void OnHurt(bool) override {}
    bool OnDead() override {
        ++deaths;
        isEnemyDead = true;
        Recycle();
        return true;
    }
    // Hero::self is dereferenced here, so the hero must exist before a Dummy is initialised.
    void Initalization() override { playerTrans = &Hero::self->node(); }
    static void describe(Description<Dummy>& d);
};
void Dummy::describe(Description<Dummy>& d) { d.plain(); }

namespace {
struct EnemyFixture : RunFixture {
    Dummy& enemy(const char* tag, bool shown = true) {
        Node& node = make("<node><Dummy figure='figure'/><node name='figure'/></node>");
        node.tag = tag;
        // Hidden means that the figure is switched off. The enemy's own node stays active, and it
        // is this node that the deletion test looks at.
        node.child("figure")->setActive(shown);
        node.setParent(*GameControl::self->enemys);
        return *node.component<Dummy>();
    }
};
}  // namespace

TEST_CASE_FIXTURE(EnemyFixture, "kills are counted by kind and together, each enemy once") {
    for (const char* tag : {Constants::STONE_MAN, Constants::CROW, Constants::STONE_MAN, "stranger"}) {
        Dummy& each = enemy(tag);
        // In the second round OnDead has already set isEnemyDead, and neither the deaths nor the
        // counts may rise again.
        for (int twice = 0; twice < 2; ++twice) {
            GameConfig::AddKillEnemyCount(each);
            GameConfig::KillOneEnemy(each);
        }
        CHECK(each.deaths == 1);
    }
    CHECK(hero.attribute->GetKillEnemyCount(4) == 2);
    CHECK(hero.attribute->GetKillEnemyCount(1) == 1);
    CHECK(hero.attribute->GetKillEnemyCount(2) == 0);
    // Two stone men and one crow; the stranger has no kind and is missing from the sum, too.
    CHECK(hero.attribute->allKills() == 3);
}
TEST_CASE_FIXTURE(EnemyFixture, "all enemies go in one walk; hidden ones only when they are meant, too") {
    const Ref<Dummy> seen[] = {&enemy("a"), &enemy("b"), &enemy("c")}, hidden = &enemy("d", false);
    // Each of the three siblings must go, although those before it have just been recycled.
    GameConfig::DeleteAllEnemys(false);
    for (const Ref<Dummy>& each : seen)
        CHECK(!each->node().active());
    CHECK(hidden->node().active());
    GameConfig::DeleteAllEnemys(true);
    CHECK(!hidden->node().active());
}
TEST_CASE_FIXTURE(RunFixture, "kills in time chain into a combo, and the best stays known") {
    struct Show : FakeScreens {
        int shown = 0;
        void SetComboValue(int value) override { shown = value; }
    } display;
    // The first three kills make 1, 2 and 3, as a pause of a whole second still holds the chain.
    // 1.2 seconds break it: the count starts again at 1, while the display keeps the 3 it was last
    // given.
    for (const double pause : {0.0, 0.5, 1.0, 1.2}) {
        scene.stage.interfaceTime += pause;
        GameConfig::ShowComboAttackUI();
    }
    CHECK(display.shown == 3);  // a single kill shows nothing
    CHECK(hero.attribute->ComboCount == 1);
    CHECK(hero.attribute->MaxComboCount == 3);
}
TEST_CASE_FIXTURE(RunFixture, "distances, strength and who knocks obstacles away") {
    const Point here = hero.node().worldPosition();
    // The limit of 50 behind him still belongs to him; only what lies farther back is missed.
    CHECK(!GameConfig::IsMissPlayer(here + Vec3{0, 0, -50}));
    CHECK(GameConfig::IsMissPlayer(here + Vec3{0, 0, -50.1f}));
    CHECK(GameConfig::GetMaxHitpoint(1) == 100);
    // Nothing hands this object over: constructing it is enough to make it the screens that are
    // asked for the hero's level.
    struct Level2 : FakeScreens {
        int GetHeroLevel(int) override { return 2; }
    } screensOfLevel2;
    CHECK(GameConfig::GetMaxHitpoint(1) == 100);
    CHECK(GameConfig::GetMaxHitpoint(3) == 554);
    CHECK(GameConfig::GetAttackPower(5) == 1);
    CHECK(GameConfig::GetAttackPower(6) == 2);
    Node& body = *hero.playerCollider;
    CHECK(!GameConfig::CheckObstructFly(body));
    ItemsFactory::factory->SetItemValue(ITEM_SHAPECHANGED, 1);
    CHECK(GameConfig::CheckObstructFly(body));
    Node& shot = make("<node tag='bullet'/>");
    CHECK(GameConfig::CheckObstructFly(shot));
}
TEST_CASE_FIXTURE(EnemyFixture, "loot comes out of the lower half of what the enemy struck with") {
    // The box spans x 1 to 9, y 7 to 13 and z 298 to 302 in the world. Its lower half ends at the
    // centre's height, so loot may lie between y 7 and 10.
    Node& node = make("<node at='0 0 300'><Dummy normalAttack='attack'/><node name='attack'><node name='collider' at='5 10 0'><BoxTrigger size='8 6 "
                      "4'/></node></node></node>");
    step();
    // Both start beyond the far side of the box, so the first place replaces them. With 500 places
    // the extremes come close to the corners.
    Vec3 low{99, 99, 999}, high{-99, -99, -999};
    for (int i = 0; i < 500; ++i) {
        const Vec3 at = EnemyLoot::placeIn(*node.component<Dummy>()) - Point{};
        low = {min(low.x, at.x), min(low.y, at.y), min(low.z, at.z)};
        high = {max(high.x, at.x), max(high.y, at.y), max(high.z, at.z)};
    }
    CHECK(length(low - Vec3{1, 7, 298}) < 0.3f);
    CHECK(length(high - Vec3{9, 10, 302}) < 0.3f);
}
TEST_CASE_FIXTURE(RunFixture, "healing never exceeds the most he can have, starts anew while it plays, and ends with its particles") {
    Node& effect = make("<node active='false'><PlayerBloodManager addBlood='5'/><Particles duration='0.5'/></node>");
    PlayerBloodManager& heal = *effect.component<PlayerBloodManager>();
    hero.attribute->SetCurHp(1);
    heal.OnStart();
    // 1 + 5 would make 6, but his most is 3.
    CHECK(hero.attribute->CurHp() == 3);
    step(20);
    heal.OnStart();
    // This is 40 steps after the first start, longer than the half second of the particles. The
    // effect still shows because the second start counts anew, and it ends within the next 8
    // steps.
    step(20);
    CHECK(effect.active());
    step(8);
    CHECK(!effect.active());
}
