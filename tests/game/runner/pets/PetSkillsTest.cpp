/*
 * Checks what the pets' skills achieve on the road: enemies struck down, coins brought in, and the
 * paths of the shots and planes that carry them. The first tests release a real pet's skill
 * through PetControl and wait for SkillManager to begin and end it. The last two build a row of
 * shots or a plane by themselves and compare places with numbers worked out from their settings.
 */
#include "game/pets/rules/PetManager.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/pets/SkillPetPlane.h"
#include "game/runner/skills/SkillManager.h"
#include "tests/game/enemies/EnemyFixture.h"

namespace {
struct PetSkills : EnemyFixture {
    SkillManager& skills = *hero.skillManager;
    // Returns when the skill is really playing, not when the pet begins its blow.
    void release(int pet) {
        hero.CreatePet(pet, false);
        REQUIRE(hero.petControl->ReleaseSkill(false, false, 1, 0, 3));
        REQUIRE(until([&] { return skills.playSkill; }));
    }
    // False if the skill is still playing after 6 s.
    bool ends() {
        return until([&] { return !skills.playSkill; }, 6);
    }
};
}  // namespace

TEST_CASE_FIXTURE(PetSkills, "every pet's skill strikes down what comes in all three lanes, and ends") {
    step(5);
    for (int pet = 0; pet < PetManager::GetPetTotalCount(); ++pet) {
        CAPTURE(pet);
        // Kills add up over all the pets, so each one is measured from here.
        const int before = kills();
        for (const float x : {-12, 0, 12})
            place("crow", 0, 0, 260, x);
        release(pet);
        CHECK(ends());
        CHECK(kills() == before + 3);
        // None of the three crows may have cost him a life, for this pet or those before it.
        CHECK(hero.attribute->CurHp() == 3);
    }
}

TEST_CASE_FIXTURE(PetSkills, "the kitten's coins all come to the hero, wherever he fights") {
    step(5);
    SUBCASE("on the road") {}
    SUBCASE("at a stop, from where he may never run on") { hero.stopToFight(); }
    release(SkillManager::PET_COINS);
    // Five seconds for all 60 coins to arrive, also when he stands at a stop and can't run to
    // them.
    step(250);
    CHECK(hero.attribute->CurCoin() == 60);
}

TEST_CASE_FIXTURE(PetSkills, "a row of shots fans out round its middle, and spent ones are back the next time") {
    Node& row = make(
        "<node><SkillPetAttack separateDistance='50' levelInterval='2'/><node name='a'/><node name='b'/><node name='c'/><node name='d'/></node>");
    step(20);
    // Four shots 2 apart span 6, so centred round 0 they lie at -3, -1, 1 and 3.
    float x = -3;
    for (const Node& shot : row.children()) {
        CHECK(shot.localPosition().x == doctest::Approx(x));
        x += 2;
    }
    // Plays a shot that has hit something; switching the row on again must bring it back.
    row.child("b")->setActive(false);
    REQUIRE(until([&] { return !row.active(); }));
    row.setActive(true);
    CHECK(row.child("b")->active());
    // They start together in the middle and fan out anew, rather than from where they ended.
    CHECK(row.child("a")->localPosition().x == 0);
}

TEST_CASE_FIXTURE(GameFixture, "without a hero a swoop goes the way it faces, and ends at its height") {
    for (const float way : {1, -1}) {
        CAPTURE(way);
        scene.templates.load("plane", "<node><SkillPetPlane height='50' fallHeight='-37' gravity='333' exitDis='300'/></node>");
        Node& plane = *scene.templates.copy("plane", scene.stage.root(), false);
        // Turned before it becomes active, so that it faces its way from the first frame.
        plane.setLocalTurn(Turn::towards({0, 0, way}));
        plane.setActive(true);
        // The limit keeps a plane that never ends from hanging the test; the check below then
        // fails.
        for (int i = 0; i < 200 && plane.active(); ++i)
            frame(Stage::FIXED_STEP);
        CHECK(!plane.active());
        // It starts at 50 and falls by 37, which leaves 13.
        CHECK(plane.localPosition().y == doctest::Approx(13).epsilon(0.001));
        CHECK(plane.localPosition().z == doctest::Approx(300 * way).epsilon(0.02));
        CHECK(plane.ahead().z == doctest::Approx(way));
    }
}
