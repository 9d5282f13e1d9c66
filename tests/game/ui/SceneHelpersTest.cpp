#include "engine/draw/Particles.h"
#include "game/ui/helpers/RenderQ.h"
#include "tests/game/PanelFixture.h"
#include <doctest/doctest.h>

namespace {
struct Helpers : PanelFixture {
    Ref<Node> place(const char* xml) {
        scene.templates.load("helper", xml);
        return scene.templates.copy("helper", scene.stage.root());
    }
};
}  // namespace

TEST_CASE_FIXTURE(Helpers, "a draw order is applied when it changes, and only then") {
    const Ref<Node> node = place("<node> <Particles/> <RenderQ/> </node>");
    int& order = node->component<Particles>()->order;
    CHECK(order == 100);
    node->component<RenderQ>()->renderQueue = 3200;
    frames();
    CHECK(std::exchange(order, 0) == 200);
    frames();
    CHECK(order == 0);
}

TEST_CASE_FIXTURE(Helpers, "a spinning node keeps its tilt, and an effect removes itself") {
    const Ref<Node> node =
        place("<node turn='30 0 0'> <SimpleRotation velocity='90' rotationVector='0 1 0' mantainOriginalRotation='true'/> <EffectScript/> </node>");
    const Vec3 up = node->up(), ahead = node->ahead();
    seconds(1);
    CHECK(dot(node->up(), up) == doctest::Approx(1));
    CHECK(dot(node->ahead(), ahead) < 0.1f);
    seconds(0.6);
    CHECK(!node);
}
