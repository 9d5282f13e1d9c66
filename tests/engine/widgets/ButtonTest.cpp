#include "engine/widgets/Button.h"
#include "engine/base/Text.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/ScaleTween.h"
#include "engine/widgets/Slider.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Toggle.h"
#include "tests/engine/widgets/TouchFixture.h"
#include <doctest/doctest.h>

namespace {
struct ButtonFixture : TouchFixture {
    Button& button(const std::string& attributes) {
        return *load("<node name='b'><Teller/><Button size='200 100' click='Teller.Ring' " + attributes + "/></node>").component<Button>();
    }
    // The shown sprite, such as "btn_red", with a star if it is tinted.
    static std::string look(const Button& button) {
        return button.node().component<Sprite>()->picture() + (button.node().component<Widget>()->shade == Colour{} ? "" : "*");
    }
    std::string rings() {
        std::string heard;
        for (std::size_t at = 0; (at = Teller::story.find("rang", at)) != std::string::npos; ++at)
            heard += "ring ";
        Teller::story.clear();
        return heard;
    }
};
}  // namespace

TEST_CASE_FIXTURE(ButtonFixture, "a button shows by picture or tint how it stands") {
    struct Case {
        const char *attributes, *rest, *held, *disabled;
    };
    const Case cases[] = {
        {"picture='btn_red'", "btn_red", "btn_red_pressed", "btn_red*"},
        {"picture='btn_green'", "btn_green", "btn_green*", "btn_green*"},
        {"picture='btn_green' pressedPicture='inset' disabledPicture='btn_red'", "btn_green", "inset", "btn_red"},
        {"text='好'", "btn_green", "btn_green*", "btn_green*"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.attributes);
        Button& b = button(c.attributes);
        CHECK(look(b) == c.rest);
        down({0, 0});
        CHECK(look(b) == c.held);
        move({300, 0});
        CHECK(look(b) == c.rest);
        up({300, 0});
        b.setEnabled(false);
        CHECK(look(b) == c.disabled);
        b.setEnabled(true);
        CHECK(look(b) == c.rest);
        b.node().destroy();
    }
}
TEST_CASE_FIXTURE(ButtonFixture, "the outline of its captions has its colour, also if the layout names another") {
    Node& node =
        load("<node name='b'><Button size='200 100' text='好' picture='btn_green'/>"
             "<node name='caption'><Label text='1' outline='#630f20'/></node><node name='flat'><Label text='2' outline='0 0 0 0'/></node></node>");
    const auto rim = [&](const char* name) { return node.child(name)->component<Label>()->outline; };
    CHECK(rim("caption") == rim("Label"));
    node.component<Button>()->setPicture("btn_yellow");
    CHECK(rim("caption") == rim("Label"));
    CHECK(rim("flat").a == 0);
    const Colour own{0.5f, 0.9f, 1};
    node.child("caption")->component<Label>()->outline = own;
    node.component<Button>()->setPicture("btn_red");
    node.component<Button>()->setEnabled(false);
    CHECK(rim("caption") == own);  // whoever sets one later keeps it
}
TEST_CASE_FIXTURE(ButtonFixture, "whoever gives its sprite another picture gives it to the button") {
    Button& b = button("picture='btn_red'");
    b.node().component<Sprite>()->setPicture("btn_green");
    tap({0, 0});
    CHECK(look(b) == "btn_green");
    b.setPicture("btn_red");
    tap({0, 0});
    CHECK(look(b) == "btn_red");
}
TEST_CASE_FIXTURE(ButtonFixture, "a disabled button answers nothing and still covers what lies under it") {
    load("<node name='under'><TouchTeller size='900 900' depth='-1'/></node>");
    Button& b = button("enabled='false'");
    told();
    tap({0, 0});
    CHECK(rings() == "");
    b.setEnabled(true);
    fingers.clicked.add(&teller(b.node()), &Teller::Ring);  // the sound
    tap({0, 0});
    CHECK(rings() == "ring ring ");
    b.switchOn(false);  // its area alone: now the tap falls through
    frames(30);         // or it would be the second half of a double tap
    tap({0, 0});
    CHECK(told().find("under.click") != std::string::npos);
}
TEST_CASE_FIXTURE(ButtonFixture, "a pressed button shrinks and comes back exactly, also while it breathes or is hidden") {
    Button& b = button("");
    b.node().setLocalScale({1.1f, 0.9f, 1});
    down({0, 0});
    frames(10);
    CHECK(b.node().localScale().x == doctest::Approx(1.1 * 0.95));
    up({0, 0});
    frames(10);
    CHECK(b.node().localScale() == Vec3{1.1f, 0.9f, 1});
    down({0, 0});
    ScaleTween::begin(b.node(), {2, 2, 2}, 0.2f);
    frames(20);
    up({0, 0});
    frames(10);
    CHECK(b.node().localScale() == Vec3{2, 2, 2});
    down({0, 0});
    frames(5);
    b.node().setActive(false);
    CHECK(b.node().localScale() == Vec3{2, 2, 2});
    up({0, 0});
    CHECK(rings() == "ring ring ");
}
TEST_CASE_FIXTURE(ButtonFixture, "a still finger on the rim of a button presses it, though the button shrinks under it") {
    struct Case {
        const char* pivot;
        float rim;
    };
    for (const Case& c : {Case{"centre", 100}, Case{"left", 200}}) {
        CAPTURE(c.pivot);
        Button& b = button(textOf("pressedScale='0.8' pivot='{}'", c.pivot));
        for (const bool stays : {true, false}) {
            const float x = c.rim - 3;
            down({x, 47});
            frames(10);
            up({stays ? x : c.rim + 3, 47});
            CHECK(rings() == (stays ? "ring " : ""));
        }
        b.node().destroy();
    }
}
TEST_CASE_FIXTURE(ButtonFixture, "a button uses the label of its template, or makes one") {
    Button& made = button("text='出发'");
    CHECK(made.node().child("Label")->component<Label>()->text() == "出发");
    Button& own = *load("<node><Button size='90 90' text='好'/><node name='price'><Label text='9'/></node><node name='Label'><Label/></node></node>")
                       .component<Button>();
    CHECK(own.node().children().count() == 2);
    CHECK(own.text() == "好");
    CHECK(own.node().child("price")->component<Label>()->text() == "9");
}

TEST_CASE_FIXTURE(ButtonFixture, "a switch tells each change, by a finger and by code, once") {
    Node& box = load("<node name='t'><Teller/><Toggle size='80 80' mark='mark' changed='Teller.Ring'/><node name='mark'/></node>");
    Toggle& toggle = *box.component<Toggle>();
    CHECK(!box.child("mark")->shown());
    tap({0, 0});
    CHECK((toggle.value() && box.child("mark")->shown() && look(toggle) == "check_on"));
    toggle.setValue(true);
    CHECK(rings() == "ring ");
    toggle.setValue(false);
    CHECK((rings() == "ring " && look(toggle) == "check_off"));
    toggle.setEnabled(false);
    tap({0, 0});
    CHECK(!toggle.value());
}

TEST_CASE_FIXTURE(ButtonFixture, "a slider follows the finger and stays within its ends") {
    Node& bar = load("<node at='100 0' name='s'><Teller/><Slider size='200 40' value='0.5' knob='knob' changed='Teller.Ring'/><node name='knob' "
                     "at='0 7'/></node>");
    Slider& slider = *bar.component<Slider>();
    CHECK(bar.child("knob")->localPosition() == Vec3{0, 7, 0});
    down({50, 0});
    CHECK(slider.value() == doctest::Approx(0.25));
    move({-100, 0});
    CHECK(slider.value() == 0);
    move({60, 0});  // the way back beyond the end counts, too
    CHECK(slider.value() == doctest::Approx(0.3));
    CHECK(bar.child("knob")->localPosition().x == doctest::Approx(-40));
    up({60, 0});
    CHECK(rings() == "ring ring ring ");
    slider.setValue(7);
    CHECK(slider.value() == 1);
}
