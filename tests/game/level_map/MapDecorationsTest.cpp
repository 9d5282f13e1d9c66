/*
 * Tests three map decorations one at a time, each built from a line of layout text on an otherwise
 * bare canvas. Time is moved on by hand, and the tests look at the node between the steps.
 */
#include "game/level_map/decorations/DaXuanWo.h"
#include "game/level_map/decorations/StarFlyController.h"
#include "tests/game/PanelFixture.h"
#include <doctest/doctest.h>

namespace {
struct Decoration : PanelFixture {
    Ref<Node> show(const char* inside) {
        layout("Decoration", textOf("<node name='Decoration'> {} </node>", inside));
        return scene.templates.copy("screens/Decoration", canvas.root());
    }
};
}  // namespace

TEST_CASE_FIXTURE(Decoration, "a flying star arrives, and is gone a second later") {
    const Ref<Node> star = show("<Sprite/> <StarFlyController icon='.'/>");
    // The flight's 0.5 and 0.2 seconds are over by the first check at 1 second. The star's last
    // second then ends at about 1.7, just before the check at 1.8.
    star->component<StarFlyController>()->SetFlyParams(canvas.toWorld({100, 200}), Ease::OutQuad, 0.5f, 0.2f, {2, 2, 1});
    seconds(1);
    CHECK(star->localPosition().y == doctest::Approx(200));
    seconds(0.8);
    // The Ref does not keep the node alive; it turns false once the node is gone.
    CHECK(!star);
}

TEST_CASE_FIXTURE(Decoration, "a vortex calls back when it hides all, and then fades away") {
    const Ref<Node> vortex = show("<DaXuanWo constTime='1'/> <node name='luoxuan02'> <Sprite/> </node>");
    int calls = 0;
    // Set before ShowTween is sent, so that the call cannot be missed. Counting shows that it
    // comes once and not again in each frame.
    vortex->component<DaXuanWo>()->callBack = [&](bool) { ++calls; };
    vortex->send("ShowTween");
    seconds(0.9);
    CHECK(calls == 0);
    seconds(2);
    CHECK(calls == 1);
    CHECK(vortex);
    seconds(1.5);
    CHECK(!vortex);
}

TEST_CASE_FIXTURE(Decoration, "a dragged layer comes back into its bounds") {
    const Ref<Node> layer = show("<ModelLevelDrag changeObj='.' maxHight='500'/>");
    // The layer may rest between −500 and 0. The drags add up: from −200 a pull of −900 ends far
    // below the range and returns to −500, and from there +900 overshoots to 400 and returns to 0.
    for (const auto& [drag, rest] : {std::pair(-200.0f, -200), {-900.0f, -500}, {900.0f, 0}}) {
        layer->send("OnDrag", Vec2{0, drag});
        seconds(3);
        CHECK(std::abs(layer->localPosition().y - float(rest)) < 1);
    }
}
