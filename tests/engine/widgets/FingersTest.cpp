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
        frames(30);  // or the next case would be a double tap
    }
}

TEST_CASE_FIXTURE(TouchFixture, "a click needs the finger to go up where it went down") {
    load("<node><node name='a'><TouchTeller size='100 100'/></node><node name='b' at='200 0'><TouchTeller size='100 100'/></node></node>");
    drag({0, 0}, {200, 0}, 4);
    up({200, 0});
    CHECK(told() == "a.down a.left a.up ");
    drag({30, 0}, {60, 0}, 4);
    up({40, 0});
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

// Who swiped over an offer bought it.
TEST_CASE_FIXTURE(TouchFixture, "a swipe that begins and ends on a widget doesn't click it, unless it is a target") {
    load("<node><node name='a'><TouchTeller size='600 100'/></node><node name='b' at='0 200'><TouchTeller size='600 100' "
         "quick='true'/></node></node>");
    for (const float end : {100.f, -90.f}) {  // there, and there and back
        drag({-100, 0}, {100, 0}, 4);
        up({end, 0});
        CHECK(told() == "a.down a.left a.up ");
        drag({-100, 200}, {100, 200}, 4);
        up({end, 200});
        CHECK(told() == "b.down b.up b.click ");
    }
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
    frames(30);  // or it would be a double tap
    tap({0, 0});
    CHECK(told() == "under.down under.up under.click ");
}

TEST_CASE_FIXTURE(TouchFixture, "a double tap presses nothing that has taken the key's place") {
    struct Case {
        const char *what, *hidden, *shown;
        Vec2 second;
        const char* reached;
    };
    const Case cases[] = {
        {"the page stands", "", "", {0, 0}, "key"},
        {"another page", "", "page", {20, 0}, ""},
        {"elsewhere on that page", "", "page", {200, 0}, "page"},
        {"the page behind", "key", "", {0, 0}, ""},
        {"another key of the same page", "key", "buy", {20, 0}, ""},
        {"a list over the key", "", "buy", {0, 0}, ""},
        {"the key beside it", "", "", {60, 0}, "beside"},
        {"the next target", "key", "target", {60, 0}, "target"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        Node& all = load("<node><node name='behind'><Panel/><TouchTeller size='100 100'/></node>"
                         "<node at='0 0 -10'><Panel/><node name='key'><TouchTeller size='100 100'/></node>"
                         "<node name='beside' at='100 0'><TouchTeller size='100 100'/></node>"
                         "<node name='buy' active='false'><TouchTeller size='300 300' depth='1'/></node>"
                         "<node name='target' active='false'><TouchTeller size='300 300' depth='1' quick='true'/></node></node>"
                         "<node name='page' at='0 0 -20' active='false'><Panel/><TouchTeller size='2000 2000'/></node></node>");
        tap({0, 0});
        if (*c.hidden)
            all.below(c.hidden)->setActive(false);
        if (*c.shown)
            all.below(c.shown)->setActive(true);
        told();
        down(c.second);
        CHECK(fingers.isBusy(input.touches().front()));  // or the run behind would take it
        up(c.second);
        const std::string name = c.reached;
        CHECK(told() == (name.empty() ? "" : name + ".down " + name + ".up " + name + ".click "));
        frames(30);
        tap(c.second);
        CHECK(told() != "");
        all.destroy();
        frames(30);
    }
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

TEST_CASE_FIXTURE(TouchFixture, "nothing is pressed on a page that the window doesn't show yet") {
    load("<node name='buy'><TouchTeller size='100 100'/></node>");
    pictures.atOnce = false;
    page.mayBeLate = true;
    pictures.openPage();
    pictures.isLate(page);
    tap({0, 0});
    CHECK(told() == "");
    pictures.pass(1);
    frames(30);
    tap({0, 0});
    CHECK(told() == "buy.down buy.up buy.click ");
}

TEST_CASE_FIXTURE(TouchFixture, "a key that pays rests for a moment, whichever finger presses it") {
    load("<node><node name='buy'><TouchTeller size='100 100'/></node><node name='b' at='200 0'><TouchTeller size='100 100'/></node></node>");
    down({0, 0}, 1);
    down({10, 0}, 2);
    down({200, 0}, 3);
    up({0, 0}, 1);
    told();
    fingers.rest();
    up({10, 0}, 2);
    tap({30, 0});
    CHECK(told() == "buy.up ");
    up({200, 0}, 3);
    CHECK(told() == "b.up b.click ");
    frames(30);
    tap({30, 0});
    CHECK(told() == "buy.down buy.up buy.click ");
}

TEST_CASE_FIXTURE(TouchFixture, "what comes up by itself takes no touches at first") {
    Node& offer = load("<node name='offer'><TouchArea size='300 300'/><node name='buy'><TouchTeller size='100 100' depth='1'/></node></node>");
    load("<node name='b' at='200 0'><TouchTeller size='100 100'/></node>");
    fingers.rest(offer, 0.5f);
    tap({0, 0});
    tap({200, 0});
    CHECK(told() == "b.down b.up b.click ");
    frames(30);
    tap({0, 0});
    CHECK(told() == "buy.down buy.up buy.click ");
}

// It sent the result of a win away unseen.
TEST_CASE_FIXTURE(TouchFixture, "the second tap of a double tap doesn't reach what has come up by itself after the first") {
    Node& page = load("<node name='page'><TouchTeller size='100 100'/></node>");
    tap({200, 0});
    fingers.rest(page, 0.2f);
    frames(20);
    tap({0, 0});
    CHECK(told() == "");
}

// Seven taps led from the map to the title, where three are enough.
TEST_CASE_FIXTURE(TouchFixture, "who taps on the back keys of several pages is heard again after half a second") {
    const char* const back = "<node name='back'><TouchTeller size='100 100' back='true'/></node>";
    load(back);
    Node& page = load("<node at='0 0 -10'><Panel/>" + std::string(back) + "</node>");
    tap({0, 0});
    page.destroy();
    told();
    int taps = 0;
    while (told().empty()) {
        frames(15);
        tap({0, 0});
        ++taps;
    }
    CHECK(taps == 2);
}

// Who drummed while an egg opened bought the next one before he had stopped.
TEST_CASE_FIXTURE(TouchFixture, "what comes up under a drumming finger takes no touches until it pauses, but soon for whoever drums on") {
    Node& offer = load("<node name='offer'><TouchTeller size='100 100'/></node>");
    int drumming = 0, taps = 0;
    SUBCASE("it pauses") { drumming = 2; }
    SUBCASE("it drums on") { drumming = 100; }
    fingers.rest(offer, 0.5f);
    while (told().empty()) {
        frames(taps < drumming ? 15 : 30);
        tap({0, 0});
        ++taps;
    }
    CHECK(taps == (drumming == 2 ? 3 : 5));
}
