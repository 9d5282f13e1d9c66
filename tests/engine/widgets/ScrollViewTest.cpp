#include "engine/widgets/ScrollView.h"
#include "engine/widgets/CentreOnChild.h"
#include "engine/widgets/DragItem.h"
#include "engine/widgets/Panel.h"
#include "tests/engine/widgets/TouchFixture.h"
#include <doctest/doctest.h>

namespace {
struct ListFixture : TouchFixture {
    // Rows 100 units high in a window of 200 x 400 units. The first one begins 10 units below the upper edge.
    ScrollView& list(int rows, const std::string& attributes = "", const std::string& more = "") {
        std::string text = "<node at='0 50'><Panel clip='true' size='200 400'/><ScrollView " + attributes + "/>" + more
                           + "<node name='rows'><CentreOnChild on='false'/>";
        for (int i = 0; i < rows; ++i)
            text += "<node name='row" + std::to_string(i) + "' at='0 " + std::to_string(140 - 100 * i) + "'><TouchTeller size='200 100'/></node>";
        return *load(text + "</node></node>").component<ScrollView>();
    }
    static float y(const ScrollView& view) { return view.node().localPosition().y - 50; }
    static Vec2 windowOnScreen(const ScrollView& view) {
        const Vec3 at = view.node().localPosition();
        return view.window().centre() + Vec2{at.x, at.y};
    }
};
}  // namespace

TEST_CASE_FIXTURE(ListFixture, "a list follows the finger, glides on and rests within its content") {
    ScrollView& view = list(10);
    drag({0, 0}, {0, 120}, 12);
    CHECK(y(view) == doctest::Approx(110).epsilon(0.1));
    CHECK(told().find("click") == std::string::npos);
    up({0, 120});
    frames(20);
    CHECK(y(view) > 180);                                  // it went on by itself
    CHECK(windowOnScreen(view).y == doctest::Approx(50));  // its window stayed
    frames(300);
    CHECK(told().find("click") == std::string::npos);

    for (int i = 0; i < 3; ++i) {
        drag({0, -100}, {0, 100}, 2);
        up({0, 100});
    }
    frames(300);
    CHECK(y(view) == doctest::Approx(1010 - 400));  // the last row at the lower edge
    drag({0, 0}, {0, -900}, 5);
    up({0, -900});
    frames(300);
    CHECK(y(view) == doctest::Approx(0).epsilon(0.01));  // and back, with the 10 that the template leaves free
}

TEST_CASE_FIXTURE(ListFixture, "a list that has just opened below the finger can be scrolled at once") {
    Node& key = load("<node at='0 0 -10'><Panel/><TouchTeller size='100 100'/></node>");
    ScrollView& view = list(10);
    tap({0, 0});
    key.destroy();
    told();
    drag({0, 0}, {0, 120}, 12);
    CHECK(y(view) == doctest::Approx(110).epsilon(0.1));
    CHECK(told() == "");
}

TEST_CASE_FIXTURE(ListFixture, "the mouse wheel scrolls the list below the pointer, and not past its end") {
    ScrollView& view = list(10);
    input.pushMove(Input::MOUSE, screen.toPixel({0, 0}));
    const auto turn = [&](float notches) {
        input.pushWheel(notches);
        frames(120);
        return y(view);
    };
    CHECK(turn(-1) == doctest::Approx(160).epsilon(0.01));
    CHECK(turn(-20) == doctest::Approx(1010 - 400).epsilon(0.01));
    CHECK(turn(1) == doctest::Approx(1010 - 400 - 160).epsilon(0.01));
    CHECK(turn(20) == doctest::Approx(0).epsilon(0.01));
    CHECK(told().find("click") == std::string::npos);
    input.pushMove(Input::MOUSE, screen.toPixel({300, 0}));  // beside the list
    CHECK(turn(-1) == doctest::Approx(0).epsilon(0.01));

    input.pushMove(Input::MOUSE, screen.toPixel({0, 0}));
    view.vertical = false;  // as a lesson does that points to one of its rows
    CHECK(turn(-1) == doctest::Approx(0).epsilon(0.01));
    view.vertical = true;
    view.node().child("rows")->component<CentreOnChild>()->switchOn(true);
    turn(-3);
    CHECK(canvas.fromWorld(view.node().child("rows/row6")->worldPosition()).y == doctest::Approx(50));
}

TEST_CASE_FIXTURE(ListFixture, "what a drag moves") {
    struct Case {
        const char* what;
        int rows;
        const char* attributes;
        Vec2 way;
        bool moves;
    };
    const Case cases[] = {
        {"down a long list", 10, "", {0, 100}, true},
        {"across a list that goes down", 10, "", {35, 10}, false},
        {"a short list", 3, "", {0, 35}, false},
        {"a short list that may be pulled", 3, "onlyWhenNeeded='false'", {0, 100}, true},
        {"one that is switched off", 10, "on='false'", {0, 35}, false},
        {"a tap that trembles", 10, "", {0, 8}, false},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        ScrollView& view = list(c.rows, c.attributes);
        told();
        drag({0, 0}, c.way, 4);
        CHECK((y(view) != 0) == c.moves);
        up(c.way * 0.3f);
        CHECK((told().find("click") == std::string::npos) == c.moves);
        frames(200);
        if (c.rows == 3)
            CHECK(y(view) == doctest::Approx(0));
        view.node().destroy();
    }
}

TEST_CASE_FIXTURE(ListFixture, "a card's drag item says which list it moves, and switched off none") {
    ScrollView& view = list(10);
    Node& card = load("<node at='0 -400'><TouchTeller size='200 100'/><DragItem/></node>");
    card.component<DragItem>()->view = &view;
    drag({0, -400}, {0, -300}, 4);
    up({0, -300});
    frames(300);
    const float moved = y(view);
    CHECK(moved > 50);
    Node& row = *view.node().child("rows/row5");
    row.add<DragItem>()->switchOn(false);
    const Vec2 there = canvas.fromWorld(row.worldPosition());
    drag(there, there + Vec2{0, 80}, 4);
    up(there + Vec2{0, 80});
    CHECK(y(view) == moved);
}

TEST_CASE_FIXTURE(ListFixture, "springs to a place, to a child, and no further than its content") {
    ScrollView& view = list(10);
    view.springTo({0, 50 + 234.5f}, 13);
    frames(10);
    CHECK((view.springing() && y(view) > 150));
    frames(60);
    CHECK((!view.springing() && y(view) == 234.5f));
    CHECK(view.progress().y == doctest::Approx(234.5 / 610));

    CentreOnChild& centring = *view.node().child("rows")->component<CentreOnChild>();
    centring.centreOn(*view.node().child("rows/row5"));
    frames(200);
    CHECK(canvas.fromWorld(view.node().child("rows/row5")->worldPosition()).y == doctest::Approx(50));
    centring.centreOn(*view.node().child("rows/row9"));
    frames(200);
    CHECK(y(view) == doctest::Approx(610));

    centring.switchOn(true);  // now a drag, too, ends with a row in the middle
    drag({0, 0}, {0, -130}, 30);
    frames(30);
    up({0, -130});
    frames(200);
    CHECK(centring.centred()->name == "row6");

    view.node().child("rows/row9")->destroy();
    view.moveTo({0, 50 + 610});
    view.pullBack(true);
    CHECK(y(view) == doctest::Approx(510));
}

TEST_CASE_FIXTURE(ListFixture, "a touch on a fast list only stops it") {
    ScrollView& view = list(40);
    drag({0, -100}, {0, 100}, 3);
    up({0, 100});
    told();
    down({0, 0});
    const float stopped = y(view);
    up({0, 0});
    frames(10);
    CHECK(y(view) == stopped);
    CHECK(told().find("click") == std::string::npos);
    tap({0, 0});
    CHECK(told().find("click") != std::string::npos);
}
