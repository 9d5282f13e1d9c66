#include "engine/widgets/Canvas.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Panel.h"
#include <doctest/doctest.h>

namespace {
struct CanvasFixture {
    Stage stage;
    Templates templates{"content"};
    Screen screen;
    Canvas canvas{*newRoot(), screen};
    Node* newRoot() {
        Node* node = new Node("UIRoot");
        node->setParent(stage.root());
        return node;
    }
    Node& load(const char* text) {
        templates.load("t", text);
        return *templates.copy("t", canvas.root());
    }
    std::string order() {
        std::string names;
        for (const Canvas::Shown& shown : canvas.arrange())
            names += shown.widget->node().name + " ";
        return names;
    }
};
}  // namespace

TEST_CASE_FIXTURE(CanvasFixture, "panels lie by z, widgets inside by depth, equal ones as they are written") {
    load(R"(<node>
        <node name="top" at="0 0 -100"><Panel/><node name="a"><Widget depth="1"/><node name="b"><Widget/></node></node><node name="c"><Widget depth="1"/></node></node>
        <node name="far" at="0 0 200"><Panel/><node name="d"><Widget depth="99"/></node></node>
        <node name="near" at="0 0 -50"><Panel depth="3"/>
            <node name="e"><Widget depth="5"/></node>
            <node name="list"><Panel depth="2"/><node name="f"><Widget depth="77"/></node></node>
            <node name="g"><Widget depth="1"/></node>
            <node name="tip" at="0 0 -500"><Panel/><node name="h"><Widget/></node></node>
            <node name="hidden" active="false"><Widget/></node></node></node>)");
    CHECK(order() == "far d near g list f e top b a c tip h ");
}
TEST_CASE_FIXTURE(CanvasFixture, "a clipping panel hides what lies outside from touches, and a fading node takes all below with it") {
    load(R"(<node><Widget alpha="0.5"/>
        <node at="0 100"><Panel clip="true" size="200 100" offset="0 -50" alpha="0.5"/>
            <node name="row" at="0 -60"><Widget size="300 100"/><Widget alpha="0.1"/></node></node></node>)");
    const std::vector<Canvas::Shown>& shown = canvas.arrange();
    REQUIRE(shown.size() == 4);
    const Canvas::Shown& row = shown[2];
    CHECK(row.fade.a == doctest::Approx(0.25));
    CHECK(row.widget->worldAlpha() == doctest::Approx(0.25));
    CHECK(shown[3].fade.a == doctest::Approx(0.025));
    CHECK(row.clip.low.y == doctest::Approx(0));
    CHECK(row.holds({0, 50}));
    CHECK(!row.holds({0, -5}));  // below the window, though the widget reaches there
    CHECK(!row.holds({120, 50}));
}
TEST_CASE_FIXTURE(CanvasFixture, "a tall window shows more than the canvas, a wide one has bars") {
    struct Case {
        int width, height;
        Vec2 visible;
    };
    for (const Case& c : {Case{720, 1280, {720, 1280}}, {720, 1560, {720, 1560}}, {1024, 768, {720, 1280}}, {360, 640, {720, 1280}}}) {
        CAPTURE(c.width);
        CAPTURE(c.height);
        screen.resize(c.width, c.height);
        CHECK(screen.visible().size().x == doctest::Approx(c.visible.x));
        CHECK(screen.visible().size().y == doctest::Approx(c.visible.y));
        CHECK(canvas.fromWorld(canvas.toWorld({30, -40})).y == doctest::Approx(-40));
    }
}
