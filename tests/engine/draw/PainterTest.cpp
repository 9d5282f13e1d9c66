/*
 * Paints quads, letters, clips and whole scenes on the canvas and compares single pixels with the
 * colours that blending should give. Where quads are joined, hidden or split, the number of draws
 * is checked as well, counted from a reset of renderer.figures just before painting. Canvas units
 * have their origin in the middle, and on() turns them into pixels of the picture that paint()
 * took last.
 */
#include "tests/engine/draw/Studio.h"

namespace {
struct Canvas720 : CanvasStudio {
    // Keeps the order that painting needs: the window opens first, the work runs between the
    // painter's begin and end, and the picture is taken after the end. Without that last step at()
    // would look at an older picture.
    template <class Work> void paint(Work work) {
        window.begin();
        painter.begin(root.placement());
        work();
        painter.end();
        seen = window.picture();
    }
    void square(Vec2 middle, float half, Colour colour) {
        // The corners go round from the low left one, in the order the other quads here use too.
        const Vec2 corners[4] = {middle + Vec2{-half, -half}, middle + Vec2{half, -half}, middle + Vec2{half, half}, middle + Vec2{-half, half}};
        painter.quad(white, corners, WHOLE, colour);
    }
    Colour on(Vec2 unit) const { return at(window.screen.toPixel(unit)); }
};
}  // namespace

TEST_CASE_FIXTURE(Canvas720, "what is painted later covers what came before, with its alpha") {
    paint([&] {
        square({0, 0}, 200, Block::RED);
        square({100, 0}, 100, {0, 0, 1, 0.5f});
    });
    CHECK(alike(on({-100, 0}), Block::RED));
    // Half of the red below and half of the blue above.
    CHECK(alike(on({100, 0}), {0.5f, 0, 0.5f}));
    CHECK(alike(on({300, 0}), {0, 0, 0}));
}
TEST_CASE_FIXTURE(Canvas720, "clips cut what is painted, turned or not, and lie inside one another") {
    renderer.figures = {};
    paint([&] {
        // Together the two clips leave x from -100 to 0 and y from -200 to 200, as the inner one
        // can't reach beyond the outer.
        painter.pushClip({-200, -200}, {0, 200});
        painter.pushClip({-100, -400}, {400, 400});
        const Vec2 diamond[4] = {{0, -300}, {300, 0}, {0, 300}, {-300, 0}};
        painter.quad(white, diamond, WHOLE, Block::RED);
        painter.popClip();
        // Outside the inner clip but within the outer one, so it shows only if the pop brings the
        // outer one back.
        square({-150, 0}, 20, Block::GREEN);
        painter.popClip();
        square({300, 0}, 20, Block::BLUE);
    });
    CHECK(alike(on({-50, 0}), Block::RED));
    CHECK(alike(on({-50, 180}), Block::RED));
    // All four lie inside the diamond, where |x| + |y| is below 300, so nothing but a clip can
    // have cut them. The first and the last two are beyond the outer clip, the second is beyond
    // the inner.
    for (Vec2 outside : {Vec2{50, 0}, Vec2{-120, 0}, Vec2{-50, 220}, Vec2{-50, -220}})
        CHECK(alike(on(outside), {0, 0, 0}));
    CHECK(alike(on({-150, 0}), Block::GREEN));
    CHECK(alike(on({300, 0}), Block::BLUE));
    // Clips must not split the work: three quads under three different clips are still one draw.
    CHECK(renderer.figures.draws == 1);
}
TEST_CASE_FIXTURE(Canvas720, "letters have a fill and a rim, and don't part the pictures beside them") {
    // Two channels to a pixel, fill and rim. The left pixel has both and shows the fill's white;
    // the right one has only the rim and shows blue.
    Picture letters(2, 1, Picture::Glyphs, {255, 255, 0, 255}, Picture::Plain);
    renderer.figures = {};
    paint([&] {
        square({0, 300}, 50, Block::GREEN);
        const Vec2 place[4] = {{-200, -100}, {200, -100}, {200, 100}, {-200, 100}};
        painter.glyph(letters, place, WHOLE, Block::WHITE, Block::BLUE);
        square({0, -300}, 50, Block::GREEN);
    });
    CHECK(alike(on({-180, 0}), Block::WHITE));
    CHECK(alike(on({180, 0}), Block::BLUE));
    // The two green squares share one draw although the letters were painted between them; the
    // letters take the other.
    CHECK(renderer.figures.draws == 2);
}
TEST_CASE_FIXTURE(Canvas720, "only what can't be seen is left out behind a board") {
    std::vector<std::uint8_t> pixels(16 * 16 * 4, 255);
    // Clears the alpha of the middle 4 × 4 pixels. On a board 406 units wide a pixel takes about
    // 25, so the hole reaches 50.75 from the middle and the blue square of 50 just fits into it.
    for (std::size_t y = 6; y < 10; ++y)
        for (std::size_t x = 6; x < 10; ++x)
            pixels[(y * 16 + x) * 4 + 3] = 0;
    const Picture holed(16, 16, Picture::RGBA, pixels, Picture::Plain), yellow(1, 1, Picture::RGBA, {255, 255, 0, 255}, Picture::Plain);
    // 203 is no multiple of the eight units in a pixel, so the board's edges run through pixels.
    // Something cut away too generously there would leave a gap.
    const Vec2 upright[4] = {{-203, -203}, {203, -203}, {203, 203}, {-203, 203}}, turned[4] = {{0, -300}, {300, 0}, {0, 300}, {-300, 0}};
    struct Case {
        std::string what;
        const Picture& picture;
        const Vec2 (&place)[4];
        Colour tint;
        bool additive;
        Vec2 at;
        Colour seen;
        bool hides;
    };
    // The colours follow from the blending: yellow times the tint (0, 1, 1) is green, half green
    // over blue is (0, 0.5, 0.5), and added green makes (0, 1, 1). The turned board is looked at
    // in (250, 250), inside its bounding box but outside the diamond, where the red must have
    // stayed.
    const Case cases[] = {
        {"opaque", yellow, upright, {0, 1, 1}, false, {0, 0}, {0, 1, 0}, true},
        {"faded", white, upright, {0, 1, 0, 0.5f}, false, {0, 0}, {0, 0.5f, 0.5f}, false},
        {"a light", white, upright, {0, 1, 0}, true, {0, 0}, {0, 1, 1}, false},
        {"with a hole", holed, upright, {}, false, {0, 0}, Block::BLUE, false},
        {"turned", white, turned, {}, false, {250, 250}, Block::RED, false},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        renderer.figures = {};
        paint([&] {
            square({0, 0}, 340, Block::RED);
            square({0, 0}, 50, Block::BLUE);
            painter.quad(c.picture, c.place, WHOLE, c.tint, c.additive);
        });
        CHECK(alike(on(c.at), c.seen));
        CHECK((renderer.figures.draws == 1) == c.hides);
        // Walks along three lines in steps of one pixel, all within the red square of 340. Black
        // would mean that something was left out which the board doesn't cover.
        for (float along = -330; along < 330; along += 8)
            for (const Vec2 unit : {Vec2{along, 0}, Vec2{0, along}, Vec2{300, along}})
                CHECK(!alike(on(unit), {0, 0, 0}));
    }
}
TEST_CASE_FIXTURE(Canvas720, "the world is drawn unless a screen hides all of it") {
    // The canvas reaches 360 to each side and 640 up and down, so a half side of 700 covers all of
    // it and 300 doesn't. Only the last case may skip the world: the shade lets it through, and
    // warming up needs it drawn although it is hidden.
    const struct {
        const char* what;
        float half, alpha;
        bool warmsUp, drawn;
    } cases[] = {{"a dialog", 300, 1, false, true},
                 {"a shade", 700, 0.5f, false, true},
                 {"a loading screen", 700, 1, true, true},
                 {"a page", 700, 1, false, false}};
    block({0, 0, 10}, Block::RED);
    for (const auto& c : cases) {
        CAPTURE(c.what);
        renderer.figures = {};
        if (c.warmsUp)
            renderer.warmUp();
        paint([&] {
            painter.setWorld(stage.root());
            square({0, 0}, c.half, {0, 0, 1, c.alpha});
        });
        // The square alone is one draw, so more than one means that the world was drawn too.
        CHECK((renderer.figures.draws > 1) == c.drawn);
        CHECK(alike(on({0, 0}), {1 - c.alpha, 0, c.alpha}));
    }
}
TEST_CASE_FIXTURE(Canvas720, "a figure between widgets covers earlier ones only and stands where its node does") {
    Node& figure = addFigure({200, 300, -500}, 40, Block::RED, DrawItem::NoLight);
    paint([&] {
        square({200, 300}, 100, Block::BLUE);
        painter.scene(figure);
        square({200, 280}, 10, Block::GREEN);
    });
    // The figure reaches 40 from (200, 300), so (165, 335) is just within it and (200, 360) shows
    // the blue square. The green one was painted after the figure and lies on top of it, whatever
    // the depth of its node.
    CHECK(alike(on({200, 310}), Block::RED));
    CHECK(alike(on({165, 335}), Block::RED));
    CHECK(alike(on({200, 360}), Block::BLUE));
    CHECK(alike(on({200, 280}), Block::GREEN));
    paint([&] {
        // The clip ends at x = 200, through the middle of the figure: 180 shows it at half
        // strength over black, 220 nothing.
        painter.pushClip({0, 0}, {200, 400});
        painter.scene(figure, 0.5f);
        painter.popClip();
    });
    CHECK(alike(on({180, 310}), {0.5f, 0, 0}));
    CHECK(alike(on({220, 310}), {0, 0, 0}));

    draw();  // the world's cameras leave it out
    CHECK(alike(at({45, 80}), {0, 0, 0}));
}
TEST_CASE("the canvas fits whole into every window and is never stretched") {
    struct Case {
        const char* what;
        int width, height;
        Vec2 picture;
        float scale;
    };
    // The scale is the smaller of width / 720 and height / 1280. For 1080 × 2400 that is 1.5
    // rather than 1.875, and the height left over shows more canvas; for 1280 × 720 it is 0.5625,
    // so the picture is 405 wide. In the strip the picture stops at 250 pixels, which are 1800
    // units, and bars fill the rest.
    const Case cases[] = {
        {"its own size", 720, 1280, {720, 1280}, 1},
        {"a tall telephone shows more above and below", 1080, 2400, {1080, 2400}, 1.5f},
        {"a lying window has bars", 1280, 720, {405, 720}, 0.5625f},
        {"a strip has bars above and below", 100, 1000, {100, 250}, 100.0f / 720},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        const Screen screen(c.width, c.height);
        CHECK(screen.picture().size() == c.picture);
        CHECK(screen.pixelsPerUnit() == doctest::Approx(c.scale));
        CHECK(screen.toPixel({0, 0}).x == doctest::Approx(c.width / 2.0f).epsilon(0.01));
        CHECK(screen.toCanvas(screen.toPixel({-360, 640})).y == doctest::Approx(640));
    }
}
TEST_CASE_FIXTURE(Canvas720, "pictures that share a source are drawn together, but never over what came after them") {
    const Picture other(1, 1, Picture::RGBA, {255, 255, 255, 255}, Picture::Plain);
    // Like square(), but from another picture, so it can't share a draw with it.
    const auto otherSquare = [&](Vec2 middle, float half, Colour colour) {
        const Vec2 corners[4] = {middle + Vec2{-half, -half}, middle + Vec2{half, -half}, middle + Vec2{half, half}, middle + Vec2{-half, half}};
        painter.quad(other, corners, WHOLE, colour);
    };
    struct Case {
        std::string what;
        Vec2 second;
        int draws;
    };
    // Apart from the green square, the blue one may join the red one's draw, which makes two. On
    // top of the green one it has to wait until that is drawn, which makes three.
    for (const Case& c : {Case{"apart", {-200, 0}, 2}, {"one over the other", {200, 0}, 3}}) {
        CAPTURE(c.what);
        renderer.figures = {};
        paint([&] {
            square({-200, 0}, 100, Block::RED);
            otherSquare({200, 0}, 100, Block::GREEN);
            square(c.second, 50, Block::BLUE);
        });
        CHECK(alike(on(c.second), Block::BLUE));
        CHECK(alike(on({200, 70}), Block::GREEN));
        CHECK(renderer.figures.draws == c.draws);
    }
}
TEST_CASE_FIXTURE(Canvas720, "a picture keeps its details where it is large, and is smooth where it is shrunk") {
    constexpr std::size_t SIDE = 64, STRIPE = 4;
    std::vector<std::uint8_t> pixels;
    // A row holds 16 stripes, an even number, so counting i on from row to row keeps them upright.
    for (std::size_t i = 0; i < SIDE * SIDE; ++i)
        for (const int part : {i / STRIPE % 2 ? 0 : 255, 0, i / STRIPE % 2 ? 255 : 0, 255})
            pixels.push_back(std::uint8_t(part));
    const Picture stripes(SIDE, SIDE, Picture::RGBA, pixels);
    const auto paintAcross = [&](Vec2 low, float side) {
        painter.quad(stripes, {low, low + Vec2{side, 0}, low + Vec2{side, side}, low + Vec2{0, side}}, WHOLE, Block::WHITE);
    };
    paint([&] {
        paintAcross({-320, -400}, 640);
        // A stripe is 3.5 units wide here, less than half a pixel, so each pixel has to mix red
        // and blue.
        paintAcross({-320, 400}, 56);  // seven pixels wide
    });
    for (int stripe = 0; stripe < 16; ++stripe) {
        CAPTURE(stripe);
        // At 10 units to a pixel of the picture a stripe is 40 wide, and -300 is the middle of the
        // first.
        CHECK(alike(on({-300 + float(stripe) * 40, 0}), stripe % 2 ? Block::BLUE : Block::RED));
    }
    // Leaves out the first and last of the seven pixels, where the edge could mix in the
    // background.
    for (int pixel = 1; pixel < 6; ++pixel)
        CHECK(alike(on({-316 + float(pixel) * 8, 432}), {0.5f, 0, 0.5f}));
}
