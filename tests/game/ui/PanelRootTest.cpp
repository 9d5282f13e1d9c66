#include "game/ui/PanelRoot.h"
#include "engine/draw/Image.h"
#include "tests/engine/draw/SampleFolder.h"
#include "tests/engine/widgets/Easel.h"

// A bright page, two windows that darken it, and a page to which they lead.
struct Windows : Easel {
    Node& screens = load(R"(<node><node at="0 0 100"><Panel/><Sprite picture="plain" size="720 1280"/></node>
        <node name="old"><PanelRoot motion="fade" shade="0.6"/><node name="window"/></node>
        <node name="new" active="false"><PanelRoot motion="pop" shade="0.5"/><node name="window"/></node>
        <node name="page" active="false"><PanelRoot/><Sprite picture="plain" size="720 1280"/></node></node>)");
    float light(double seconds) {
        stage.frame(seconds);
        draw();
        return on({0, 0}).r;
    }
    void open(const char* name = "new") { screens.child(name)->setActive(true); }
    void close(const char* name = "old") {
        screens.child(name)->component<PanelRoot>()->leave();
        screens.child(name)->setActive(false);
    }
};

TEST_CASE_FIXTURE(Windows, "what lies behind doesn't light up while one window replaces another") {
    const float before = light(1);
    SUBCASE("it closes, and the other one opens") {
        close();
        open();
    }
    SUBCASE("the other one opens over it") {
        open();
        close();
    }
    const float first = light(0);
    float brightest = first;
    for (int frame = 0; frame < 30; ++frame)
        brightest = max(brightest, light(1.0 / 60));
    CHECK(first == doctest::Approx(before).epsilon(0.05));
    CHECK(brightest == doctest::Approx(light(1)).epsilon(0.01));
}

TEST_CASE_FIXTURE(Windows, "no shade fades over a page to which a window leads, or when that leads back to a window") {
    light(1);
    SUBCASE("the window closes, and the page opens") {
        close();
        open("page");
    }
    SUBCASE("the page opens, and the window closes") {
        open("page");
        close();
    }
    SUBCASE("back") {
        close();
        open("page");
        light(1);
        SUBCASE("the page closes, and a window opens") {
            close("page");
            open();
        }
        SUBCASE("a window opens, and the page closes") {
            open();
            close("page");
        }
    }
    const float first = light(0);
    CHECK(first == doctest::Approx(light(1)).epsilon(0.01));
}

TEST_CASE_FIXTURE(Easel, "a page waits for its textures, but no window or display keeps what is behind it from moving") {
    SampleFolder samples;
    const std::vector<std::uint8_t> png = Image{1, 1, {255, 255, 255, 255}}.toPng();
    samples.write("ground.png", {png.begin(), png.end()});
    Pictures own(samples.folder);
    own.atOnce = false;
    const struct {
        const char* root;
        bool waits;
    } cases[] = {
        {"<PanelRoot/>", true},
        {"<PanelRoot motion='fadeOut'/>", true},
        {"<PanelRoot motion='pop' shade='0.6'/>", false},
        {"<PanelRoot open='true'/>", false},
    };
    for (const auto& c : cases) {
        CAPTURE(c.root);
        own.tidy();
        own.pass(2);
        load("<node>" + std::string(c.root) + "<node name='window'><TextureWidget picture='ground' size='720 1280'/></node></node>");
        draw();
        CHECK(own.anyWasLate());
        CHECK(own.pageWaits() == c.waits);
        do
            own.step();
        while (own.preparing());
        draw();
        CHECK_FALSE(own.pageWaits());
    }
}
