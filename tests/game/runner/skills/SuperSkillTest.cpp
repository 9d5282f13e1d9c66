/*
 * Plays the super skill in its two forms, by the hero himself or by the mech, and checks what is
 * shown, killed and put back. SuperFixture remembers the usual field of view and attack distance
 * before a start, and checkAllIsBack compares with them afterwards. hero.superSkillStatus marks
 * the phases that the cases wait for: 1 from the start, 2 when the camera is behind the hero
 * again, 0 when all is over. The blow is a node below the super skill's own, while the mech's
 * shots hang under GameControl's items.
 */
#include "game/runner/skills/SuperSkill.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/Bullet.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/skills/SkillManager.h"
#include "tests/game/enemies/EnemyFixture.h"

namespace {
struct SuperFixture : EnemyFixture {
    SuperSkill& super = *SuperSkill::self;
    const Camera& camera = *smoothfollow::self->startCamera;
    // Read when the fixture is built, before any start can change them. view needs camera, so it
    // has to be declared after it.
    const float view = camera.fieldOfView, reach = hero.attackDistance;

    void start(bool byMech) { byMech ? super.RotateInByMech(-1) : super.RotateIn(-1); }
    void checkAllIsBack() const {
        CHECK(hero.superSkillStatus == 0);
        // All bits set means that every layer is drawn again.
        CHECK(camera.layers == ~0u);
        CHECK(camera.clear == Camera::Clear::Sky);
        CHECK(camera.fieldOfView == view);
        CHECK(!camera.node().below("cameraBG")->active());
        CHECK(hero.attackDistance == reach);
        // The figure has to hang under the hero's own node again, or it wouldn't move along with
        // him.
        CHECK(hero.m_playerContainer->parent().get() == &hero.node());
        CHECK(hero.shownPet()->node().localPosition() == Vec3{});
        CHECK(!hero.m_mechContainer->active());
        CHECK(hero.modelControl->GetWeaponId() == 1);
    }
};
}  // namespace

TEST_CASE_FIXTURE(SuperFixture, "the super skill shows the hero from the front in the dark, then kills what is in sight") {
    for (const bool byMech : {false, true}) {
        CAPTURE(byMech);
        const int before = kills();
        place("stone", 0, 0, 150, -12);
        place("stone", 0, 0, 500, 12);
        step(5);
        const float z = at().z;
        start(byMech);
        step(50);
        // The road runs towards greater z, so a camera with a greater z than the hero sees him
        // from the front.
        CHECK(camera.node().worldPosition().z > z);
        // Only the bit of the hero's own layer is left, and everything else vanishes. For layer 3
        // the mask would be 1 << 3 = 8.
        CHECK(camera.layers == 1u << hero.m_playerContainer->layer());
        CHECK(camera.node().below("word")->shown() == !byMech);
        CHECK(kills() == before);
        REQUIRE(until([&] { return hero.superSkillStatus == 2; }));
        CHECK(camera.node().worldPosition().z < z);
        REQUIRE(until([&] { return hero.superSkillStatus == 0; }));
        // The tolerance is 0.01 * (500 + |z|), so at least 5 units. Without the scale it would
        // shrink to almost nothing near z = 0.
        CHECK(at().z == doctest::Approx(z).epsilon(0.01).scale(500));
        CHECK(kills() == before + 2);
        checkAllIsBack();
    }
}

// It once met only those within the hero's reach who had finished their entrance: one of six or seven.
TEST_CASE_FIXTURE(SuperFixture, "the super skill kills a whole group, and what is still entering far away too") {
    struct Enemy {
        std::string type;
        int action, run;
        float ahead, x;
    };
    const Enemy group[] = {
        {"crow", 4, 0, 150, -31}, {"bomber", 2, 0, 250, 29}, {"fly", 3, 0, 330, -50},  {"plane", 3, 0, 400, 50},
        {"stone", 4, 0, 450, 0},  {"bomber", 3, 0, 500, 0},  {"crow", 2, 0, 580, -31},
    };
    for (const bool byMech : {false, true}) {
        CAPTURE(byMech);
        const int hearts = hero.attribute->CurHp();
        std::vector<std::pair<std::string, EnemyBase*>> enemies;
        for (const Enemy& each : group)
            enemies.emplace_back(each.type, &place(each.type, each.action, each.run, each.ahead, each.x));
        // Just two steps, so that the start catches the group while some are still entering.
        step(2);
        const int before = kills();
        start(byMech);
        const Ref<Node> blow = super.node().below(byMech ? "mechBlow" : "blow");
        // Waits for the blow to appear and then to go. Waiting only for its absence would succeed
        // at once, before anything was hit.
        REQUIRE(until([&] { return blow->active(); }));
        REQUIRE(until([&] { return !blow->active(); }));
        for (const auto& [type, enemy] : enemies) {
            CAPTURE(type);
            CHECK(enemy->CheckEnemyDead());
        }
        // The exact count also shows that nobody is counted twice, and the unchanged hearts that
        // nobody hurt the hero on the way.
        CHECK(kills() == before + int(std::size(group)));
        CHECK(hero.attribute->CurHp() == hearts);
        REQUIRE(until([&] { return hero.superSkillStatus == 0; }));
    }
}

TEST_CASE_FIXTURE(SuperFixture, "after its blow the mech shoots what comes running, and leaves no shot behind") {
    start(true);
    const auto shot = [] { return GameControl::self->items->componentBelow<Bullet>(); };
    REQUIRE(until([&] { return bool(shot()); }, 10));
    // Placed only after the first shot is seen, so the blow can't have killed him.
    EnemyBase& late = place("stone", 0, 4, 200, 30);
    CHECK(until([&] { return late.CheckEnemyDead(); }, 1.5f));
    CHECK(hero.superSkillStatus == 2);
    super.Reset();
    step();
    CHECK(!shot());
}

TEST_CASE_FIXTURE(SuperFixture, "the mech's shots reach farther than the hero's own blows") {
    start(true);
    REQUIRE(until([&] { return bool(GameControl::self->items->componentBelow<Bullet>()); }, 10));
    // reach was taken before the start and is the hero's usual distance, so an enemy 100 beyond it
    // can only fall to something that goes farther.
    const EnemyBase& far = place("stone", 0, 0, reach + 100, 0);  // Nobody moves: the hero stands until the skill is over.
    CHECK(until([&] { return far.CheckEnemyDead(); }, 1.5f));
}

TEST_CASE_FIXTURE(SuperFixture, "the super skill can be broken off at any moment") {
    for (const bool byMech : {false, true})
        for (int steps = 1; steps < 300; steps += 19) {
            CAPTURE(byMech);
            CAPTURE(steps);
            start(byMech);
            step(steps);
            super.Reset();
            // No step comes between Reset() and the check, so Reset() has to put everything back
            // itself and may leave nothing for the next update.
            checkAllIsBack();
        }
}

// A second start once kept the darkened camera as the one to return to: the world stayed black.
TEST_CASE_FIXTURE(SuperFixture, "a start during the super skill does nothing") {
    start(false);
    step(10);
    start(false);
    start(true);
    REQUIRE(until([&] { return hero.superSkillStatus == 0; }));
    checkAllIsBack();
}

TEST_CASE_FIXTURE(SuperFixture, "the super skill waits in a pause, and ends with the hero") {
    start(true);
    screens.paused = true;
    // Longer than the latest moment tried when breaking off above. Still the first phase may not
    // end.
    step(400);
    CHECK(hero.superSkillStatus == 1);
    screens.paused = false;
    REQUIRE(until([&] { return hero.superSkillStatus == 2; }));
    hero.Dead(true);
    // One step is enough: the skill has to notice the death on its next update and not play out
    // its time.
    step();
    checkAllIsBack();
}

TEST_CASE_FIXTURE(SuperFixture, "the one-hit kill is refused while a skill plays") {
    REQUIRE(hero.skillManager->CharacterSkillEvent(0, 1, 0, 0, false, false));
    CHECK(!ItemsFactory::factory->UseItem(ITEM_MUSTKILL, 1));
    hero.skillManager->Reset();
    // The same call now succeeds and starts the super skill, so the refusal before came from the
    // playing skill.
    CHECK(ItemsFactory::factory->UseItem(ITEM_MUSTKILL, 1));
    CHECK(hero.superSkillStatus == 1);
}
