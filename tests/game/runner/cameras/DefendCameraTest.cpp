#include "engine/draw/Camera.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "tests/game/run/LevelFixture.h"

TEST_CASE_FIXTURE(LevelFixture, "the longer he holds his ground the larger his enemies are seen, and behind it all is as before") {
    begin("<type>11</type><target>100</target>");
    const auto seenAhead = [&] {
        const Camera& camera = *smoothfollow::self->startCamera;
        const Point there = hero.node().worldPosition() + Vec3{0, 0, 150};
        return camera.toCanvas(there + Vec3{0, 15, 0}).y - camera.toCanvas(there).y;
    };
    hero.stopToFight();
    step(100);
    const float first = seenAhead();
    step(1200);
    CHECK(seenAhead() > 1.15f * first);
    hero.runOn();
    step(100);
    hero.stopToFight();
    step(100);
    CHECK(seenAhead() == doctest::Approx(first).epsilon(0.02));
}
