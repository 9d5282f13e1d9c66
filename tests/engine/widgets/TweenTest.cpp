/*
 * Runs tweens and shakes frame by frame and checks where the node stands and how often the end was
 * told. Tweens come either from a template, through authored(), or from code, through begin(), and
 * both kinds can sit on the same node. Sixty frames make one second, so the frame counts follow
 * from the durations. Values at an end are compared exactly, those on the way approximately.
 */
#include "engine/widgets/AlphaTween.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Shake.h"
#include "engine/widgets/Widget.h"
#include "tests/engine/scene/Teller.h"
#include <doctest/doctest.h>

namespace {
struct TweenFixture : SceneFixture {
    Node& node = make("n", nullptr, true);
    // A tween from a template on its own node, and a Teller that is called at its end.
    PositionTween& authored(const std::string& attributes) {
        // The attributes are pasted into the tag, so they need single quotes and must not repeat
        // "to" or "finished". A second call loads its text under the same name, while the copy
        // made before keeps its own values.
        templates.load("slide", "<node name='slide'><Teller/><PositionTween to='0.1 300 0.7' finished='Teller.Ring' " + attributes + "/></node>");
        return *templates.copy("slide", stage.root())->component<PositionTween>();
    }
    void frames(int count) {
        for (int i = 0; i < count; ++i)
            stage.frame();
    }
};
}  // namespace

TEST_CASE_FIXTURE(TweenFixture, "a tween ends exactly on its values, in both directions, and tells it each time") {
    // outBack runs beyond its goal before it settles, and sums of frame times are not exact. The
    // tween therefore has to set its last value itself to pass the comparison with ==.
    PositionTween& slide = authored("from='90 -0.3 0' duration='0.3' ease='outBack'");
    frames(17);
    CHECK(slide.on());
    CHECK(rings() == 0);
    frames(1);  // 18 frames are 0.3 s
    CHECK(slide.node().localPosition() == Vec3{0.1f, 300, 0.7f});
    CHECK(!slide.on());
    CHECK(rings() == 1);
    frames(10);
    CHECK(rings() == 1);

    slide.playBack();
    frames(18);
    CHECK(slide.node().localPosition() == Vec3{90, -0.3f, 0});
    CHECK(rings() == 2);
    slide.playBack();  // it is there already: callers still wait for its end
    frames(1);
    CHECK(rings() == 3);
}

// A finger that points at a gift once stood in the gift's middle for one frame.
TEST_CASE_FIXTURE(TweenFixture, "what appears at the end of a tween stands at its own start in the same frame") {
    // The first tween ends after 6 frames, and its handler switches the second node on. That node
    // must already stand at its "from" although no further frame has run.
    PositionTween &first = authored("duration='0.1'"), &second = authored("from='60 0 0'");
    second.node().setActive(false);
    teller(first.node()).onRing = [&](Teller&) { second.node().setActive(true); };
    frames(6);
    CHECK(second.node().shown());
    CHECK(second.node().localPosition() == Vec3{60, 0, 0});
}

TEST_CASE_FIXTURE(TweenFixture, "how a template's tween starts and repeats") {
    struct Case {
        const char *what, *attributes;
        int frames;
        float y;
        int rings;
    };
    // Without an ease the way is even: 45 frames less 30 of delay are a quarter of a second, and a
    // quarter of 300 is 75. The swing has gone up in 60 of its 105 frames and come back for 45,
    // which also leaves 75. Repeating tweens ring no end.
    const Case cases[] = {
        {"plays by itself", "duration='1'", 30, 150, 0},
        {"waits until it is switched on", "duration='1' on='false'", 30, 0, 0},
        {"changes nothing in its delay", "duration='1' delay='0.5' from='0 60'", 29, 0, 0},
        {"then goes on", "duration='1' delay='0.5'", 45, 75, 0},
        {"no length at all", "duration='0'", 1, 300, 1},
        {"a loop starts again and never ends", "duration='1' repeat='loop'", 90, 150, 0},
        {"swings back", "duration='1' repeat='pingPong'", 105, 75, 0},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // The story is shared by all cases. The ring of the case without length would otherwise be
        // counted in the loops after it, which expect none.
        Teller::story.clear();
        Templates own("/nowhere");
        own.load("slide", "<node><Teller/><PositionTween to='0 300' finished='Teller.Ring' " + std::string(c.attributes) + "/></node>");
        Node& slide = *own.copy("slide", stage.root());
        frames(c.frames);
        CHECK(slide.localPosition().y == doctest::Approx(c.y));
        CHECK(rings() == c.rings);
        slide.destroy();
    }
}

TEST_CASE_FIXTURE(TweenFixture, "a begun tween replaces one that runs, with its delay, style and handlers") {
    PositionTween& breathing = authored("duration='1' repeat='pingPong'");
    Node& moved = breathing.node();
    Teller& teller = SceneFixture::teller(moved);
    // This one is separate from the template's tween on the same node. It gets a delay, a loop and
    // a handler, so that anything left over would show after the second begin().
    PositionTween& first = PositionTween::begin(moved, {100, 0, 0}, 1, Ease::OutCubic, 0.5f);
    first.finished.add(&teller, &Teller::Ring);
    first.repeat = Repeat::Loop;
    frames(10);
    PositionTween& second = PositionTween::begin(moved, {0, 50, 0}, 0.1f);
    CHECK(&second == &first);
    // Six frames are the whole 0.1 s, so the delay of 0.5 s is gone. The 60 frames after it show
    // that the loop is gone too, and the missing ring that the handler is.
    frames(6);
    CHECK(moved.localPosition() == Vec3{0, 50, 0});
    frames(60);
    CHECK(moved.localPosition() == Vec3{0, 50, 0});
    CHECK(rings() == 0);

    // Halfway from its own start at 0 to 300 is 150. Had it started from where the node stands, at
    // 50, it would be at 175.
    breathing.restart();  // what the template wrote is still there
    frames(30);
    CHECK(moved.localPosition().y == doctest::Approx(150));
}

struct Relay : Component {  // starts the next way from the end of the last
    int ways = 0;
    // Beginning a tween clears its handlers, so Next has to add itself again for each way. It does
    // so twice, towards 1 and 2, and the third call lets the chain end.
    void Next(Tween&) {
        if (++ways < 3)
            PositionTween::begin(node(), {float(ways), 0, 0}, 0.1f).finished.add(this, &Relay::Next);
    }
    static void describe(Description<Relay>& d);
};
void Relay::describe(Description<Relay>& d) { d.message("Next", &Relay::Next); }

TEST_CASE_FIXTURE(TweenFixture, "a tween may be begun again in its own end") {
    Relay& relay = *node.add<Relay>();
    Tween& way = PositionTween::begin(node, {9, 0, 0}, 0.1f);
    way.finished.add(&relay, &Relay::Next);
    way.finished.add(&SceneFixture::teller(node), &Teller::Ring);  // of the first way: cleared before its turn
    // Three ways of 6 frames each make 18, so one frame earlier only two have ended.
    frames(17);
    CHECK(relay.ways == 2);
    frames(1);
    CHECK(relay.ways == 3);
    CHECK(rings() == 0);
    CHECK(node.localPosition() == Vec3{2, 0, 0});
}

TEST_CASE_FIXTURE(TweenFixture, "below the interface's root tweens go on while the game is paused") {
    Node& screen = make("screen", nullptr, true);
    stage.keepRealTime(screen);
    Node& button = make("button", &screen, true);
    AlphaTween::begin(button, 0, 0.5f);
    ScaleTween::begin(node, {2, 2, 2}, 0.5f);
    // Stops the game's time but not that below the screen. In 30 frames the button fades out
    // completely, while the node outside keeps its scale.
    stage.timeScale = 0;
    frames(30);
    CHECK(button.component<Widget>()->alpha == 0);
    CHECK(node.localScale() == Vec3{1, 1, 1});
}

TEST_CASE_FIXTURE(TweenFixture, "a shake ends where the node rests, also when that moved or the node was hidden") {
    Node& root = make("root", nullptr, true);
    root.setLocalScale(1.0f / 640);
    Node& button = make("button", &root, true);
    button.setLocalPosition({0.1f, 0.2f, 0.3f});
    // The strength is measured in the world. Under a root scaled by 1/640, 0.02 is 0.02 * 640 =
    // 12.8 in the button's own units, which gives the bounds below. The loop stops one frame
    // before the end.
    Shake::position(button, {0.02f, 0, 0}, 0.5f).finished.add(&teller(button), &Teller::Ring);
    float furthest = 0;
    for (int i = 0; i < 29; ++i) {
        stage.frame();
        furthest = max(furthest, button.localPosition().x);
        CHECK(button.localPosition().y == 0.2f);
    }
    CHECK(furthest > 4);
    CHECK(furthest < 13);
    button.setLocalPosition({7, 8, 9});  // a screen was laid out anew
    frames(1);
    CHECK(button.localPosition() == Vec3{7, 8, 9});
    CHECK(rings() == 1);

    // Two shakes run on one node at once. Hiding it must put back both turn and position
    // immediately, without another frame.
    Shake::turn(button, {0, 0, 90}, 1);
    Shake::position(button, {0.02f, 0.02f, 0}, 1);
    frames(5);
    CHECK(!(button.localTurn() == Turn{}));
    button.setActive(false);
    CHECK(button.localTurn() == Turn{});
    CHECK(button.localPosition() == Vec3{7, 8, 9});
}
