#include "engine/widgets/Anchor.h"
#include "engine/widgets/Grid.h"
#include "engine/widgets/ProgressBar.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/TextureWidget.h"
#include "tests/engine/widgets/Easel.h"

TEST_CASE_FIXTURE(Easel, "a grid lays out what is shown, in rows from the top") {
    struct Case {
        std::string what, grid;
        Vec3 first, last;
    };
    const Case cases[] = {
        {"one row", "cell='100 50'", {0, 0, 0}, {200, 0, 0}},
        {"two columns", "cell='100 50' columns='2'", {0, 0, 0}, {0, -50, 0}},
        {"round the middle", "cell='100 50' pivot='centre'", {-100, 0, 0}, {100, 0, 0}},
        {"a list that grows down", "cell='100 50' columns='1' pivot='top'", {0, 0, 0}, {0, -100, 0}},
        {"from below", "cell='100 50' columns='1' pivot='bottom'", {0, 100, 0}, {0, 0, 0}},
        {"by name", "cell='100 50' sorted='true'", {200, 0, 0}, {0, 0, 0}},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        Node& grid = load("<node><Grid " + c.grid + "/><node name='c'/><node name='off' active='false'/><node name='b'/><node name='a'/></node>");
        CHECK(grid.child("c")->localPosition() == c.first);
        CHECK(grid.child("a")->localPosition() == c.last);
    }
}
TEST_CASE_FIXTURE(Easel, "a grid that is told to lay out later waits for the rules of the frame") {
    Node& grid = load("<node><Grid cell='100 50'/><node name='a'/><node name='b'/></node>");
    grid.component<Grid>()->layOutLater();
    grid.child("a")->destroy();
    CHECK(grid.child("b")->localPosition().x == 100);
    stage.frame();
    CHECK(grid.child("b")->localPosition().x == 0);
}
TEST_CASE_FIXTURE(Easel, "an anchored node keeps to its edge in a taller window, also after rules have moved it") {
    Node& screen = load(R"(<node><node name="top" at="10 -60"><Anchor side="topLeft"/></node>
        <node name="ground"><Anchor cover="true"/><Sprite picture="plain"/></node><node name="stage" scale="2"><Anchor grow="true"/></node></node>)");
    CHECK(screen.child("top")->localPosition() == Vec3{-350, 580, 0});
    screen.child("top")->setLocalPosition({0, 500, 0});
    window.screen.resize(90, 200);  // 720 x 1600 units
    stage.frame();
    CHECK(screen.child("top")->localPosition() == Vec3{0, 660, 0});
    CHECK(screen.child("ground")->component<Sprite>()->size == Vec2{720, 1600});
    CHECK(screen.child("stage")->localScale().x == doctest::Approx(2.5));
}
TEST_CASE_FIXTURE(Easel, "a bar shows its value, and nothing at 0") {
    Node& node = load("<node><ProgressBar value='0.3'/><node name='bar'><Sprite picture='framed'/></node></node>");
    ProgressBar& bar = *node.component<ProgressBar>();
    CHECK(node.child("bar")->component<Sprite>()->fill == doctest::Approx(0.3));
    struct Case {
        float given, value;
        bool shown;
    };
    for (const Case& c : {Case{0, 0, false}, {0.5f, 0.5f, true}, {7, 1, true}, {-1, 0, false}, {0.0f / 0.0f, 0, false}}) {
        CAPTURE(c.given);
        bar.setValue(c.given);
        CHECK(bar.value() == c.value);
        CHECK(node.child("bar")->shown() == c.shown);
    }
}
TEST_CASE_FIXTURE(Easel, "a picture that covers its room is cut off, not stretched") {
    TextureWidget& widget = *load("<node><TextureWidget size='400 800' cover='true'/></node>").component<TextureWidget>();
    draw();
    CHECK(alike(on({0, 0}), {0, 0, 0}));  // none yet
    Image halves{8, 4, {}};               // the outer quarters red, the middle white
    for (int i = 0; i < 32; ++i) {
        const std::uint8_t middle = i % 8 >= 2 && i % 8 < 6 ? 255 : 0;
        halves.pixels.insert(halves.pixels.end(), {255, middle, middle, 255});
    }
    widget.setPicture(halves, "downloaded");
    CHECK(widget.picture() == "downloaded");
    draw();
    CHECK(alike(on({-190, 0}), {1, 1, 1}));
    widget.cover = false;
    draw();
    CHECK(alike(on({-190, 0}), {1, 0, 0}));
    widget.setPicture("");
    draw();
    CHECK(alike(on({0, 0}), {0, 0, 0}));
}
