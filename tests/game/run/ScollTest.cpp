#include "game/run/Scoll.h"
#include "engine/draw/Camera.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Fingers.h"
#include "engine/widgets/TouchArea.h"
#include "game/runner/Player.h"
#include "game/runner/fight/Swiped.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

// Counts how often a finger struck it, and from where.
struct Drum : Swiped {
    std::string heard;
    void OnSwipe(bool isLeft, Point) override { heard += isLeft ? 'L' : 'R'; }
    static void describe(Description<Drum>& d);
};
void Drum::describe(Description<Drum>& d) { d.plain(); }

struct RunKey : TouchArea {  // of the run's display
    int taps = 0;
    void click() override { ++taps; }
    static void describe(Description<RunKey>& d);
};
void RunKey::describe(Description<RunKey>& d) { d.plain(); }

namespace {
struct FingerFixture : RunFixture {
    static constexpr Vec2 START{360, 400};
    Gesture heard = Gesture::none;
    // A frame too short for a fixed step: the gesture stays to be seen.
    void look() {
        input.nextFrame();
        if (Fingers::present())
            Fingers::current().step();
        scene.stage.frame(0.0001);
        if (hero.m_gestureId != Gesture::none)
            heard = std::exchange(hero.m_gestureId, Gesture::none);
    }
    // The finger goes down, takes these steps, one a frame, and goes up.
    Gesture draw(const std::vector<Vec2>& steps, Vec2 from = START) {
        heard = Gesture::none;
        input.pushDown(Input::MOUSE, from);
        look();
        for (const Vec2 by : steps) {
            from = from + by;
            input.pushMove(Input::MOUSE, from);
            look();
        }
        input.pushUp(Input::MOUSE, from);
        look();
        look();
        return heard;
    }
};
}  // namespace

TEST_CASE_FIXTURE(FingerFixture, "what a finger draws is a swipe, a tap or nothing") {
    struct Case {
        const char* what;
        std::vector<Vec2> steps;
        Gesture gesture;
    };
    const Case cases[] = {
        {"up", {{0, 20}}, Gesture::up},
        {"down", {{3, -20}}, Gesture::down},
        {"left", {{-20, 5}}, Gesture::left},
        {"right", {{2, 1}, {20, 5}}, Gesture::right},
        {"20 units in four frames", {{0, 5}, {0, 5}, {0, 5}, {0, 5}}, Gesture::none},
        {"slowly, and not far", {{0, 5}, {0, 5}}, Gesture::click},
        {"a tap", {}, Gesture::click},
        {"aslant counts as sideways", {{20, 19.4f}}, Gesture::right},
        {"one gesture a touch", {{0, 20}, {30, 0}}, Gesture::up},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        CHECK(draw(c.steps) == c.gesture);
    }
    hero.isGameTouchClosed = true;
    CHECK(draw({{0, 20}}) == Gesture::none);
}
TEST_CASE_FIXTURE(FingerFixture, "two fingers say nothing, nor does the one that stays") {
    input.pushDown(1, START);
    look();
    input.pushDown(2, START + Vec2{200, 0});
    look();
    input.pushMove(1, START + Vec2{0, 50});
    look();
    input.pushUp(1, START);
    look();
    look();
    input.pushUp(2, START + Vec2{200, 0});
    look();
    look();
    CHECK(heard == Gesture::none);
}
// Whoever went on after a pause slid into the next obstacle.
TEST_CASE_FIXTURE(FingerFixture, "the tap that pauses the run and the one that continues it make no swipe") {
    const Vec2 below = START + Vec2{0, 300};
    input.pushDown(Input::MOUSE, START);
    look();
    screens.paused = true;  // as the finger is lifted
    input.pushUp(Input::MOUSE, START);
    look();
    input.pushDown(Input::MOUSE, below);
    look();
    screens.paused = false;
    input.pushUp(Input::MOUSE, below);
    look();
    look();
    CHECK(heard == Gesture::none);
}
TEST_CASE_FIXTURE(FingerFixture, "keys steer") {
    struct Case {
        Key key;
        Gesture gesture, striking;
    };
    for (const Case& c :
         {Case{Key::A, Gesture::left, Gesture::none}, Case{Key::Right, Gesture::right, Gesture::none}, Case{Key::W, Gesture::up, Gesture::none},
          Case{Key::Down, Gesture::down, Gesture::down}, Case{Key::J, Gesture::click, Gesture::none}}) {
        for (const bool strikes : {false, true}) {
            hero.isEnemyRoadTouchMode = strikes;
            heard = Gesture::none;
            input.pushKey(c.key, true);
            look();
            input.pushKey(c.key, false);
            look();
            CHECK(heard == (strikes ? c.striking : c.gesture));
        }
    }
}
TEST_CASE_FIXTURE(FingerFixture, "a key of the display keeps its taps, but no swipe") {
    Canvas canvas{make("<node><node name='key'><RunKey size='100 100'/></node></node>"), screen};
    Fingers fingers{input, canvas, screen};
    const Vec2 key = screen.toPixel({});
    const int& taps = canvas.root().child("key")->component<RunKey>()->taps;
    CHECK(draw({}, key) == Gesture::none);
    CHECK(taps == 1);
    CHECK(draw({{0, 35}}, key) == Gesture::none);  // a thumb that slides while it taps
    CHECK(taps == 2);
    CHECK(draw({{0, 20}, {0, 25}}, key) == Gesture::up);
    CHECK(taps == 2);
}
TEST_CASE_FIXTURE(FingerFixture, "where fingers strike, one that slides over an enemy hits it once, and again when it turns back") {
    hero.isEnemyRoadTouchMode = true;
    step(50);
    Node& enemy = make("<node><Drum/><node name='body'><node name='heroCollider' layer='Jump'><BoxTrigger size='18 18 2'/></node></node></node>");
    enemy.setLocalPosition(at() + Vec3{0, 9, 150});
    step();
    const Camera& camera = *Camera::main();
    const Vec3 middle = camera.toPixel(enemy.worldPosition());
    const std::string& hits = enemy.component<Drum>()->heard;
    const Vec2 left{middle.x - 60, middle.y};
    CHECK(draw({{30, 0}, {25, 0}, {5, 0}, {5, 0}, {60, 0}}, left) == Gesture::none);
    CHECK(hits == "R");
    draw({{50, 0}, {10, 0}, {-10, 0}, {10, 0}}, left);
    CHECK(hits == "RRLR");
    draw({{0, 50}, {0, 50}}, left + Vec2{-50, 0});  // beside it
    CHECK(hits == "RRLR");
}
TEST_CASE_FIXTURE(FingerFixture, "a stroke from a key of the display and back to it doesn't press that key, whether or not it meets an enemy") {
    hero.isEnemyRoadTouchMode = true;
    step(50);
    Node& enemy = make("<node><Drum/><node name='body'><node name='heroCollider' layer='Jump'><BoxTrigger size='18 18 2'/></node></node></node>");
    enemy.setLocalPosition(at() + Vec3{0, 9, 150});
    step();
    const Vec3 middle = Camera::main()->toPixel(enemy.worldPosition());
    const Vec2 left{middle.x - 100, middle.y}, place = screen.toCanvas(left);
    Canvas canvas{make("<node><node name='key'><RunKey size='40 40'/></node></node>"), screen};
    Fingers fingers{input, canvas, screen};
    Node& key = *canvas.root().child("key");
    key.setLocalPosition({place.x, place.y, 0});
    draw({{5, 0}, {-5, 0}}, left);
    CHECK(key.component<RunKey>()->taps == 1);
    draw({{90, 0}, {10, 0}, {-90, 0}, {-10, 0}}, left);
    CHECK(enemy.component<Drum>()->heard != "");
    CHECK(key.component<RunKey>()->taps == 1);
    draw({{-90, 0}, {-10, 0}, {90, 0}, {10, 0}}, left);
    CHECK(key.component<RunKey>()->taps == 1);
    draw({{2, 0}, {-2, 0}}, left + Vec2{19, 0});  // a tap on its rim, by a finger that trembles
    CHECK(key.component<RunKey>()->taps == 2);
}
