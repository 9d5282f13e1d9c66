/*
 * Runs frames of chosen lengths and checks that the drawn field of view glides from one fixed
 * step's value to the next, while a value set directly shows at once.
 */
#include "engine/draw/Camera.h"
#include "tests/engine/scene/Teller.h"
#include <doctest/doctest.h>

// The zoom used to stutter: steps and frames don't keep the same beat.
TEST_CASE_FIXTURE(SceneFixture, "how wide a camera sees is drawn between two steps, unless it is set") {
    Node& node = make("seen", nullptr, true);
    Camera& camera = *node.add<Camera>();
    camera.fieldOfView = 50;
    const auto drawn = [&] {
        float seen = 0;
        stage.drawn([&] { seen = camera.drawnFieldOfView(); });
        return seen;
    };
    teller(node).onFixed = [&](Teller&) { camera.widenTo(camera.fieldOfView + 8); };
    stage.frame(0.02);
    CHECK(drawn() == 50);
    stage.frame(0.005);
    // A quarter of a 0.02 step has passed, so 50 + 8 / 4. After the next step it is 58 + 8 / 4 =
    // 60.
    CHECK(drawn() == doctest::Approx(52));
    CHECK(camera.fieldOfView == 58);
    stage.frame(0.02);
    CHECK(drawn() == doctest::Approx(60));
    // Set without widenTo(), so nothing is blended.
    camera.fieldOfView = 90;
    CHECK(drawn() == 90);
    teller(node).onFixed = {};
    stage.frame(0.02);
    CHECK(drawn() == 90);
}
