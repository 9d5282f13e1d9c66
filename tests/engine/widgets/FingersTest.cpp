#include "tests/engine/widgets/TouchFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(TouchFixture, "a tap reaches what is seen there and nothing beneath it") {
    struct Case {
        const char *what, *screens, *reached;
    };
    const Case cases[] = {
        {"the nearer panel",
         "<node at='0 0 -10'><Panel/><node name='a'><TouchTeller size='90 90'/></node></node>"
         "<node at='0 0 -20'><Panel/><node name='b'><TouchTeller size='90 90'/></node></node>",
         "b"},
        {"the greater depth",
         "<node name='a'><TouchTeller size='90 90' depth='2'/></node><node name='b'><TouchTeller size='90 90' depth='1'/></node>", "a"},
        {"an area lies as near as the picture on its node",
         "<node name='a'><TouchTeller size='90 90'/><Widget size='90 90' depth='5'/></node>"
         "<node name='b'><TouchTeller size='90 90' depth='3'/></node>",
         "a"},
        {"and is as large", "<node name='a'><TouchTeller/><Widget size='10 10' pivot='left'/></node>", "a"},
        {"a picture without an area covers nothing",
         "<node name='a'><TouchTeller size='90 90'/></node><node name='b'><Widget size='90 90' depth='9'/></node>", "a"},
        {"a shade takes the tap away",
         "<node name='a'><TouchTeller size='90 90'/></node><node at='0 0 -20'><Panel/><TouchArea size='2000 2000'/></node>", ""},
        {"a hidden one",
         "<node name='a'><TouchTeller size='90 90'/></node><node name='b' active='false'><TouchTeller size='90 90' depth='1'/></node>", "a"},
        {"one that is switched off",
         "<node name='a'><TouchTeller size='90 90'/></node><node name='b'><TouchTeller on='false' size='90 90' depth='1'/></node>", "a"},
        {"one that has faded out",
         "<node name='a'><TouchTeller size='90 90'/></node><node><Widget alpha='0'/><node name='b'><TouchTeller size='90 90' "
         "depth='1'/></node></node>",
         "a"},
        {"one that has shrunk to nothing",
         "<node name='a'><TouchTeller size='90 90'/></node><node at='300 0' scale='0'><node name='b'><TouchTeller size='90 90' "
         "depth='1'/></node></node>",
         "a"},
        {"outside the window of its panel",
         "<node name='a'><TouchTeller size='90 90'/></node>"
         "<node at='0 100'><Panel clip='true' size='90 90'/><node name='b'><TouchTeller size='90 400' depth='1'/></node></node>",
         "a"},
        {"an area beside its node",
         "<node name='a'><TouchTeller size='90 90'/></node><node name='b'><TouchTeller size='90 90' centre='100 0' depth='1'/></node>", "a"},
        {"a turned and scaled one", "<node name='a' at='60 0' turn='0 0 90' scale='2'><TouchTeller size='10 70'/></node>", "a"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        Node& all = load("<node>" + std::string(c.screens) + "</node>");
        told();
        tap({0, 0});
        const std::string name = c.reached;
        CHECK(told() == (name.empty() ? "" : name + ".down " + name + ".up " + name + ".click "));
        all.destroy();
    }
}

TEST_CASE_FIXTURE(TouchFixture, "a click needs the finger to go up where it went down") {
    load("<node><node name='a'><TouchTeller size='100 100'/></node><node name='b' at='200 0'><TouchTeller size='100 100'/></node></node>");
    drag({0, 0}, {200, 0}, 4);
    up({200, 0});
    CHECK(told() == "a.down a.left a.up ");
    drag({0, 0}, {200, 0}, 4);
    up({20, 0});
    CHECK(told() == "a.down a.left a.back a.up a.click ");
    down({0, 0});
    Node& tip = load("<node at='0 0 -50'><Panel/><TouchArea size='2000 2000'/></node>");
    up({0, 0});  // another screen came between
    CHECK(told() == "a.down a.up ");
    tip.destroy();
    down({0, 0});
    input.pushAllUp();  // the phone rang
    frames(2);
    CHECK(told() == "a.down a.up ");
}

TEST_CASE_FIXTURE(TouchFixture, "two fingers hold two things") {
    load("<node><node name='a'><TouchTeller size='100 100'/></node><node name='b' at='200 0'><TouchTeller size='100 100'/></node></node>");
    down({0, 0}, 1);
    down({200, 0}, 2);
    up({0, 0}, 1);
    up({200, 0}, 2);
    CHECK(told() == "a.down b.down a.up a.click b.up b.click ");
}

struct DragListener : Component {
    float way = 0;
    int presses = 0;
    void OnDrag(Vec2 by) { way += by.x; }
    void OnPress() { ++presses; }  // both when the finger goes down and up
    static void describe(Description<DragListener>& d);
};
void DragListener::describe(Description<DragListener>& d) { d.message("OnDrag", &DragListener::OnDrag).message("OnPress", &DragListener::OnPress); }

TEST_CASE_FIXTURE(TouchFixture, "every component on the node hears of presses and drags, in units of the canvas") {
    screen.resize(360, 640);
    Node& card = load("<node><DragListener/><TouchArea size='200 200'/></node>");
    drag({0, 0}, {300, 0}, 3);  // it keeps the finger beyond its border
    up({300, 0});
    CHECK(card.component<DragListener>()->way == doctest::Approx(300));
    CHECK(card.component<DragListener>()->presses == 2);
}

struct SelfCloser : TouchArea {  // a screen's own button
    void click() override {
        node().parent()->destroy();
        Teller::story += "still " + node().name + " ";
    }
    static void describe(Description<SelfCloser>& d);
};
void SelfCloser::describe(Description<SelfCloser>& d) { d.plain(); }

TEST_CASE_FIXTURE(TouchFixture, "a screen may close itself in its own click") {
    load("<node name='under'><TouchTeller size='90 90'/></node>");
    load("<node at='0 0 -10'><Panel/><node name='close'><SelfCloser size='90 90'/><TouchTeller size='90 90'/></node></node>");
    tap({0, 0});
    CHECK(told() == "close.down close.up still close ");
    tap({0, 0});
    CHECK(told() == "under.down under.up under.click ");
}

TEST_CASE_FIXTURE(TouchFixture, "a double tap on the key to a page presses nothing there") {
    Node& map = load("<node><Panel/><node name='key'><TouchTeller size='100 100'/></node><node name='next' active='false'><TouchTeller size='300 "
                     "300'/></node></node>");
    tap({0, 0});
    tap({0, 0});
    CHECK(told() == "key.down key.up key.click key.down key.up key.click ");  // the page stands
    Node& page = load("<node at='0 0 -10'><Panel/><node name='buy'><TouchTeller size='2000 2000'/></node></node>");
    down({20, 0});
    CHECK(fingers.isBusy(input.touches().front()));  // or the run behind would take it
    up({20, 0});
    CHECK(told() == "");
    tap({200, 0});
    CHECK(told() == "buy.down buy.up buy.click ");
    frames(30);
    tap({0, 0});
    page.destroy();
    told();
    tap({0, 0});
    CHECK(told() == "");
    frames(30);
    tap({0, 0});
    CHECK(told() == "key.down key.up key.click ");

    // One target after another, close together: all on the same page.
    map.child("key")->setActive(false);
    map.child("next")->setActive(true);
    tap({60, 0});
    CHECK(told() == "next.down next.up next.click ");
}

TEST_CASE_FIXTURE(TouchFixture, "a mouse hovers, a finger doesn't") {
    load("<node name='a'><TouchTeller size='100 100'/></node>");
    input.pushMove(Input::MOUSE, screen.toPixel({0, 0}));
    frames();
    input.pushMove(Input::MOUSE, screen.toPixel({200, 0}));
    frames();
    CHECK(told() == "a.over a.away ");
    tap({0, 0});
    CHECK(told() == "a.down a.up a.click ");
}

TEST_CASE_FIXTURE(TouchFixture, "a place rests for a while of interface time, and touches there reach nothing") {
    load("<node><node name='a'><TouchTeller size='100 100'/></node><node name='b' at='200 0'><TouchTeller size='100 100'/></node></node>");
    tap({0, 0});
    fingers.rest(0.5f, 80);
    told();
    down({30, 0});
    CHECK(fingers.isBusy(input.touches().front()));  // or the run behind would take it
    up({30, 0});
    CHECK(told() == "");
    tap({200, 0});
    CHECK(told() == "b.down b.up b.click ");
    frames(30);
    tap({30, 0});
    CHECK(told() == "a.down a.up a.click ");
    fingers.rest(0.5f);
    tap({200, 0});
    CHECK(told() == "");
}

TEST_CASE_FIXTURE(TouchFixture, "two fingers on a key that pays press it once") {
    load("<node name='buy'><TouchTeller size='100 100'/></node>");
    down({0, 0}, 1);
    down({10, 0}, 2);
    up({0, 0}, 1);
    fingers.rest(Fingers::DOUBLE_TAP, Fingers::SAME_PLACE);
    up({10, 0}, 2);
    CHECK(told() == "buy.down buy.down buy.up buy.click buy.up ");
}
