/*
 * Turns the hero into a giant and watches his size, his clips and his camera. SkillPetChange
 * begins the change, curRoleTrans carries the size, and GiantSteps names the blows that he strikes
 * before a boss. Sizes and clips move with the simulation, so each check comes after some steps.
 */
#include "game/runner/GiantSteps.h"
#include "engine/draw/Particles.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/pets/SkillPetChange.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(RunFixture, "a giant grows and shrinks within some steps, and stamps in between") {
    constexpr float MOST_JERK = 0.2f;  // of his own size, in one step
    SkillPetChange& skill = *hero.node().component<SkillPetChange>();
    const auto size = [&] { return hero.curRoleTrans->worldScale().y; };
    // Steps until the size is exactly the wanted one, and compares each size with the one before.
    // A sudden leap therefore fails even if the right size is reached in the end.
    const auto reaches = [&](float wanted) {
        float before = size();
        return until([&] {
            CHECK(size() == doctest::Approx(before).epsilon(MOST_JERK));
            before = size();
            return before == wanted;
        });
    };
    step(20);
    skill.OnStart(3);
    REQUIRE(reaches(skill.giant.multiple));
    REQUIRE(until([&] { return hero.node().child("haste/giantStep")->component<Particles>()->isPlaying(); }, 1));
    CHECK(!hero.modelControl->isPlaying(hero.modelControl->changeStayName));
    REQUIRE(reaches(1));
    CHECK(hero.curRoleTrans->localPosition() == Vec3{});
    step(20);
    CHECK(hero.modelControl->isPlaying(hero.modelControl->of(hero.modelControl->runName)));
}

TEST_CASE_FIXTURE(RunFixture, "a giant who stands before a boss swings at him with each stroke, from the right and the left in turn") {
    const GiantSteps& steps = *hero.node().component<GiantSteps>();
    const ModelControl& model = *hero.modelControl;
    hero.stopToFight();
    hero.skillPetChange->OnStart(6);
    REQUIRE(until([&] { return model.isPlaying(model.of(model.standName)); }, 2));
    // The third stroke shows that the turn comes back to the first blow. doingAttack stays off
    // throughout, and 25 steps let a swing end in the stand clip before the next.
    for (const std::size_t blow : {0, 1, 0}) {
        CAPTURE(blow);
        hero.attack();
        CHECK(!hero.doingAttack);
        step(5);
        CHECK(model.isPlaying(steps.blows[blow]));
        step(20);
        CHECK(model.isPlaying(model.of(model.standName)));
    }
}
TEST_CASE_FIXTURE(RunFixture, "the camera is as near to a giant in a slow level as in a fast one") {
    const auto distance = [&](float speed) {
        hero.m_moveSpeed = speed;
        step(100);
        return dot(hero.node().ahead(), hero.node().worldPosition() - smoothfollow::self->node().worldPosition());
    };
    hero.skillPetChange->OnStart(9);
    // C++ leaves open which distance is measured first. Each call sets its own speed and gives the
    // camera 100 steps to settle, so the order doesn't matter.
    CHECK(distance(65) == doctest::Approx(distance(140)).epsilon(0.05));
}
