#include "engine/widgets/Label.h"
#include "engine/widgets/Panel.h"
#include "engine/widgets/Text3D.h"
#include "tests/engine/widgets/Easel.h"

static const Colour BLACK{0, 0, 0}, WHITE{}, RED{1, 0, 0}, GREEN{0, 1, 0}, BLUE{0, 0, 1};

TEST_CASE_FIXTURE(Easel, "what lies nearer covers the rest, and a clipped list ends at its window") {
    load(R"(<node><Panel/>
        <node name="over" at="0 300"><Sprite picture="plain" size="100 600" colour="#ff0000" depth="2"/></node>
        <node name="under" at="0 300"><Sprite picture="plain" size="300 300" colour="#0000ff" depth="1"/></node>
        <node name="list" at="0 -300"><Panel clip="true" size="400 200"/>
            <node at="0 80"><Sprite picture="plain" size="800 100" colour="#00ff00"/></node></node></node>)");
    draw();
    CHECK(alike(on({0, 300}), RED));
    CHECK(alike(on({100, 300}), BLUE));
    CHECK(alike(on({0, -220}), GREEN));
    CHECK(alike(on({0, -180}), BLACK));    // above the window
    CHECK(alike(on({220, -220}), BLACK));  // beside it
}
TEST_CASE_FIXTURE(Easel, "a model stands between the widgets as it is written, and by the depth of the widget around it") {
    for (const bool behind : {false, true}) {
        Node& screen = load(std::string(R"(<node><Panel/><node><Sprite picture="plain" size="600 600" colour="#0000ff"/></node>
            <node name="hero" at="0 0 -300"><Widget depth=")")
                            + (behind ? "-1" : "0") + R"("/><node name="block" scale="100"/></node>
            <node at="100 0"><Sprite picture="plain" size="100 100" colour="#ff0000"/></node></node>)");
        Block& block = *screen.child("hero/block")->add<Block>();
        block.item.mesh = &cube;
        block.item.colour = GREEN;
        block.item.flags = DrawItem::NoLight;
        draw();
        CAPTURE(behind);
        CHECK(alike(on({-50, 0}), behind ? BLUE : GREEN));
        CHECK(alike(on({70, 0}), RED));
        CHECK(alike(on({200, 0}), BLUE));
    }
}
TEST_CASE_FIXTURE(Easel, "letters have the colours of their marks, under a rim where they are light") {
    // Letters are drawn as boxes, and the left line of the first one is a pixel wide.
    load("<node><Label text='ab' size='160' colour='#ffffff' outline='#00ff00'/></node>");
    draw();
    CHECK(alike(on({-68, 0}), WHITE, 0.3f));
    load("<node><Label text='[ff0000]a[-]b' size='160' outline='0 0 0 0'/></node>");
    draw();
    const Colour first = on({-68, 0});
    CHECK(first.r > 0.5f);
    CHECK(first.g < 0.2f);
}
TEST_CASE_FIXTURE(Easel, "texts outlast the letters that were made for them") {
    load("<node><Label text='一' size='160' colour='#ff0000' outline='0 0 0 0'/></node>");
    draw();
    const Image before = seen;
    for (unsigned glyph = 1; glyph < 4000; ++glyph)
        font.letter(glyph, 100);
    draw();
    CHECK(font.cleaned == 1);
    CHECK(seen.pixels == before.pixels);
}
TEST_CASE_FIXTURE(Easel, "a text that pops up from nothing is as sharp as one that was there") {
    const char* const text = "<node><Label text='一二' size='240'/></node>";
    load(text);
    draw();
    const Image there = seen;
    Node& screen = load(text);
    for (const float scale : {0.0f, 0.0f, 0.4f, 1.0f}) {
        screen.setLocalScale(scale);
        draw();
    }
    CHECK(seen.pixels == there.pixels);
}
TEST_CASE_FIXTURE(Easel, "a label is as large as its text, or as its box") {
    CHECK(load("<node><Label text='一一' size='10'/></node>").component<Label>()->room() == Vec2{16, 10});
    const Label& wide = *load("<node><Label text='一一' size='10' box='100'/></node>").component<Label>();
    CHECK(wide.room() == Vec2{100, 10});
    CHECK(wide.printed() == Vec2{16, 10});
}
TEST_CASE_FIXTURE(Easel, "a text in the world is read from the front and takes its size from its node") {
    Node& sign = node("sign", {0, 0, 40});
    Text3D& text = *sign.add<Text3D>();
    text.setText("[ff0000]a[-]b");
    text.size = 40;
    Studio::draw();
    int red = 0, white = 0;
    float redAt = 0, whiteAt = 0;
    for (int x = 0; x < seen.width; ++x)
        for (int y = 0; y < seen.height; ++y) {
            const Colour colour = at({float(x), float(y)});
            if (alike(colour, RED, 0.2f))
                ++red, redAt += float(x);
            if (alike(colour, WHITE, 0.2f))
                ++white, whiteAt += float(x);
        }
    REQUIRE(red > 20);
    REQUIRE(white > 20);
    CHECK(redAt / float(red) < whiteAt / float(white));
    text.setText("ab");
    text.colour = RED;
    text.outline = BLUE;
    Studio::draw();
    bool blue = false;
    for (int x = 0; x < seen.width; ++x)
        for (int y = 0; y < seen.height; ++y)
            blue = blue || alike(at({float(x), float(y)}), BLUE, 0.3f);
    CHECK(blue);  // the letters' colour doesn't reach the rim
}

extern long allocations;

TEST_CASE_FIXTURE(Easel, "a steady screen allocates nothing") {
    std::string rows;
    for (int i = 0; i < 30; ++i)
        rows += "<node at='0 " + std::to_string(i * 10) + "'><Sprite picture='framed' size='300 90'/><Label text='第" + std::to_string(i)
                + "行，金币[ff0000]100[-]个'/></node>";
    load("<node><Panel/><node><Panel clip='true' size='400 300'/>" + rows + "</node></node>");
    const auto frame = [&] {
        stage.step(0.01);
        canvas.draw(painter);
        stage.finish();
    };
    for (int i = 0; i < 3; ++i)
        frame();
    const long before = allocations;
    for (int i = 0; i < 5; ++i)
        frame();
    CHECK(allocations == before);
}
