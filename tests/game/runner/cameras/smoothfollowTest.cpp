#include "game/runner/cameras/smoothfollow.h"
#include "engine/draw/Camera.h"
#include "game/runner/Player.h"
#include "tests/game/run/LevelFixture.h"

// It used to creep nearer to his enemies, and the picture trembled.
TEST_CASE_FIXTURE(LevelFixture, "where the hero holds his ground, the camera comes to rest and stays there until he runs on") {
    begin("<type>11</type><target>100</target>");
    const Camera& camera = *smoothfollow::self->startCamera;
    hero.stopToFight();
    step(100);
    const Point place = camera.node().worldPosition();
    const Vec3 way = camera.node().ahead();
    const float view = camera.fieldOfView;
    step(1200);
    CHECK(length(camera.node().worldPosition() - place) == 0);
    CHECK(length(camera.node().ahead() - way) == 0);
    CHECK(camera.fieldOfView == view);
    hero.runOn();
    step(100);
    CHECK(length(camera.node().worldPosition() - place) > 100);
}
