#include "engine/draw/Particles.h"
#include "game/abilities/ModelControl.h"
#include "game/abilities/pets/SkillPetChange.h"
#include "game/run/hero/Player.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(RunFixture, "a giant grows and shrinks within some steps, and stamps in between") {
    constexpr float MOST_JERK = 0.2f;  // of his own size, in one step
    SkillPetChange& skill = *hero.node().component<SkillPetChange>();
    const auto size = [&] { return hero.curRoleTrans->worldScale().y; };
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
