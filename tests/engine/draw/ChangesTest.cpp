/*
 * Checks that painting on top of the last frame gives the same picture as painting everything, and
 * that it saves work. Screenful keeps a list of squares and a figure; a test changes them, calls
 * picture(true) for the continued frame and then picture(false) for the full one, and counts the
 * pixels that differ. Where work is measured, the renderer's draw count is reset before a frame
 * and read after it. The last two tests try Patches and Coverage by themselves.
 */
#include "engine/draw/Changes.h"
#include "engine/draw/SoftwareDriver.h"
#include "tests/engine/draw/Studio.h"
#include <algorithm>
#include <cmath>
#include <random>

namespace {
// A screen of squares, some of them turned, before a board, with a turning figure between them.
struct Screenful : CanvasStudio {
    // Half is half the side length, and turn is in degrees.
    struct Square {
        Vec2 at;
        float half, turn;
        Colour colour;
        bool paged = false;  // else white
    };
    Node& figure{addFigure({100, 200, -500}, 60, Block::GREEN, DrawItem::Outline)};
    Picture page{4, 4, Picture::RGBA, std::vector<std::uint8_t>(64, 200), Picture::Plain};
    std::vector<Square> squares;
    // The fixed seed makes each test see the same squares in every run.
    std::mt19937 random{1};

    float chance(float low, float high) { return std::uniform_real_distribution(low, high)(random); }
    // About half of the squares are turned and a third show the page. Alpha is drawn from 0.2 to 2
    // and cut at 1, so more than half are opaque and can hide what lies below.
    Square anySquare() {
        return {{chance(-400, 400), chance(-700, 700)},
                chance(5, 200),
                random() % 2 ? chance(0, 90) : 0.0f,
                {chance(0, 1), chance(0, 1), 1, min(chance(0.2f, 2), 1.0f)},
                random() % 3 == 0};
    }
    void paint(const Square& square) {
        Vec2 corners[4];
        for (int i = 0; i < 4; ++i) {
            // Starts at 225 degrees for an unturned square, the corner where both x and y are
            // lowest, and goes on by quarter turns. The corners lie half the side times the root
            // of two from the middle.
            const float angle = (square.turn + 45 + 90 * float(i + 2)) * 0.0174533f, reach = square.half * 1.41421356f;
            corners[i] = square.at + Vec2{std::cos(angle), std::sin(angle)} * reach;
        }
        // Sine and cosine would leave tiny errors, so the corners are set directly, in the same
        // order, to make the edges exactly level and upright.
        if (square.turn == 0) {
            const Vec2 half{square.half, square.half};
            corners[0] = square.at - half;
            corners[2] = square.at + half;
            corners[1] = {corners[2].x, corners[0].y};
            corners[3] = {corners[0].x, corners[2].y};
        }
        painter.quad(square.paged ? page : white, corners, WHOLE, square.colour);
    }
    Image picture(bool goesOn) {
        window.begin(!goesOn);
        painter.begin(root.placement());
        painter.setWorld(stage.root());
        if (goesOn)
            painter.continueFrame();
        for (std::size_t i = 0; i < squares.size(); ++i) {
            paint(squares[i]);
            // The figure comes after the sixth square, between those below and above it. With
            // fewer than six squares it isn't painted at all.
            if (i == 5)
                painter.scene(figure);
        }
        painter.end();
        return window.picture();
    }
};
int differing(const Image& a, const Image& b) {
    int pixels = 0;
    // Compares the first two channels of each pixel and lets their differences add up to 6. Both
    // images must have the same size.
    for (std::size_t i = 0; i < a.pixels.size(); i += 4)
        pixels += std::abs(a.pixels[i] - b.pixels[i]) + std::abs(a.pixels[i + 1] - b.pixels[i + 1]) > 6;
    return pixels;
}
constexpr int AT_EDGES = 3;  // pixels that a turned quad may gain or lose where it was cut
}  // namespace

TEST_CASE_FIXTURE(Screenful, "a frame that goes on from the last one looks as if all were painted") {
    for (const bool covered : {true, false}) {
        CAPTURE(covered);
        camera.node().setActive(covered);  // Without a board to hide the world there must be none.
        // With the board the ground is large, without it smaller, so that it leaves more of the
        // picture free.
        squares = {{{0, 0}, covered ? 700.0f : 300.0f, 0, {0.3f, 0.2f, 0.1f}}};
        for (int i = 0; i < 12; ++i)
            squares.push_back(anySquare());
        squares.push_back({{0, 0}, 300, 0, Block::WHITE});  // a lid on the ground, until that has been calm for long
        for (int frame = 0; frame < 280; ++frame) {
            CAPTURE(frame);
            figure.setLocalDegrees({0, float(frame) * 5, float(frame)});
            // Moves from -250 to 240 within 50 frames and then jumps back.
            figure.setLocalPosition({float(frame % 50) * 10 - 250, 200, -500});
            if (frame == 190)
                squares.pop_back();
            // Picks the square to change. The first four rest until frame 220, after that only the
            // ground does, and the lid is left out while it exists. With the 14 squares at the
            // start, any is 4 to 12.
            const std::size_t first = frame < 220 ? 4 : 1, end = squares.size() - (frame < 190), any = first + random() % (end - first);
            // A 5, or a 4 in the first 151 frames, changes no square, so there are calmer frames
            // too.
            switch (random() % 6) {
            case 0: squares[any] = anySquare(); break;
            case 1: squares[any].at.x += 3; break;
            case 2: squares.insert(squares.begin() + std::ptrdiff_t(any), anySquare()); break;
            case 3:
                // Keeps at least eight squares, so that even without the lid there are six below
                // the figure and some to choose from.
                if (squares.size() > 8)
                    squares.erase(squares.begin() + std::ptrdiff_t(any));
                break;
            case 4:
                if (frame > 150)
                    page.become(4, 4, std::vector<std::uint8_t>(64, std::uint8_t(random())));
            }
            const Image continued = picture(true);
            REQUIRE(differing(continued, picture(false)) <= AT_EDGES);
        }
    }
}
// The layers are chosen by what was painted before, and only the highest of them can hold meshes.
TEST_CASE_FIXTURE(Screenful, "a figure isn't missing in any frame of a screen that has only just opened") {
    squares = {{{0, 0}, 700, 0, Block::RED}};
    for (int i = 0; i < 12; ++i)
        squares.push_back({{float(i) * 50 - 300, -300}, 20, 0, Block::BLUE});
    for (int frame = 0; frame < 600; ++frame) {
        CAPTURE(frame);
        // Hidden for 70 frames and shown for 30, six times over, so the figure turns up on a
        // screen that has long been calm.
        figure.setActive(frame % 100 >= 70);
        const Image continued = picture(true);
        REQUIRE(differing(continued, picture(false)) <= AT_EDGES);
    }
}
TEST_CASE_FIXTURE(Screenful, "what hasn't changed isn't painted again without a graphics card") {
    squares = {{{0, 0}, 700, 0, Block::RED}, {{-200, -300}, 50, 0, Block::BLUE}, {{200, 300}, 50, 0, Block::WHITE}};
    figure.setActive(false);
    // Two frames go first, so that the count below starts from a screen that has settled.
    picture(true);  // directly, because a world may have been shown before
    picture(true);
    const auto draws = [&] {
        renderer.figures = {};
        picture(true);
        return renderer.figures.draws;
    };
    // The counts below are expected only where the software driver draws.
    if (!drawsInSoftware())
        return;
    CHECK(draws() == 0);
    squares[2].at.x -= 100;
    CHECK(draws() > 0);
    // The move costs one frame of painting; the next has nothing left to do.
    CHECK(draws() == 0);
}
// Rays behind a figure turn in most frames by less than anybody sees.
TEST_CASE_FIXTURE(Screenful, "a round texture that turns slowly is painted only now and then, and where it belongs once it stops") {
    // Two opposite quarters of a disc. A whole disc would look the same at any angle, and a turn
    // that wasn't painted would go unnoticed.
    std::vector<std::uint8_t> pixels;
    for (int y = 0; y < 80; ++y)
        for (int x = 0; x < 80; ++x)
            pixels.insert(pixels.end(),
                          {255, 255, 255, std::uint8_t(std::hypot(float(x) - 39.5f, float(y) - 39.5f) < 38 && (x < 40) != (y < 40) ? 255 : 0)});
    page.become(80, 80, std::move(pixels));
    squares = {{{0, 0}, 700, 0, Block::RED}, {{0, 0}, 300, 10, Block::WHITE, true}};
    for (int i = 0; i < 2; ++i)
        picture(true);
    if (!drawsInSoftware())
        return;
    int painted = 0;
    for (int frame = 0; frame < 400; ++frame) {
        CAPTURE(frame);
        squares[1].turn += 0.3f;  // a third of a texel at its corners
        renderer.figures = {};
        const Image continued = picture(true);
        painted += renderer.figures.draws > 0;
        // Every 40 frames the same turn is painted a second time. The texture has then stopped,
        // and any angle it was behind by must be made up.
        if (frame % 40 == 39) {
            const Image stopped = picture(true);
            REQUIRE(differing(stopped, picture(false)) <= AT_EDGES);
        }
    }
    // Of 400 frames, more than every fifth but fewer than every second may be painted.
    CHECK(painted > 80);
    CHECK(painted < 200);
}
TEST_CASE("a texture is round if nothing shows outside its circle") {
    // The disc fills the left half of the texture and the opaque square the right half.
    std::vector<std::uint8_t> pixels;  // a disc beside a square
    for (int y = 0; y < 64; ++y)
        for (int x = 0; x < 128; ++x)
            pixels.insert(pixels.end(), {255, 255, 255, std::uint8_t(x >= 64 || std::hypot(float(x) - 31.5f, float(y) - 31.5f) < 31 ? 255 : 0)});
    Patches patches(128, 64);
    CHECK_FALSE(patches.round({{0, 0}, {0.5f, 1}}));  // Its pixels aren't known yet.
    patches.add(pixels.data(), 64);
    struct Case {
        const char* what;
        Area uv;
        bool round;
    };
    // In a quarter of the disc, the corner at the disc's middle is opaque but lies outside the
    // circle that fits into that quarter. The repeated disc reaches beyond 0 to 1, so parts of its
    // neighbours show.
    const Case cases[] = {{"the disc", {{0, 0}, {0.5f, 1}}, true},
                          {"the square", {{0.5f, 0}, {1, 1}}, false},
                          {"a part of the disc", {{0, 0}, {0.5f, 0.5f}}, false},
                          {"the disc, repeated", {{-1, -1}, {1.5f, 3}}, false}};
    for (const Case& c : cases) {
        CAPTURE(c.what);
        CHECK(patches.round(c.uv) == c.round);
    }
}
TEST_CASE("turned quads touch only the cells along them, and cells are split into rectangles once each") {
    Coverage cells;
    // A thin strip from one corner of its bounding box to the other, which leaves most of that box
    // empty.
    cells.addQuad({Vec2{-300, -500}, {-290, -510}, {300, 500}, {290, 510}});
    cells.add({{-10, 400}, {10, 410}});
    std::vector<Area> areas;
    cells.split(areas);
    const auto holders = [&](Vec2 point) { return std::count_if(areas.begin(), areas.end(), [&](const Area& area) { return area.holds(point); }); };
    // Walks along the middle of the strip. Exactly one holder means that the rectangles neither
    // leave a gap nor overlap.
    for (float along = -0.99f; along < 1; along += 0.0137f)
        CHECK(holders(Vec2{295, 505} * along) == 1);
    CHECK(holders({1, 405}) == 1);
    // This point and the next lie within the strip's bounding box but far from the strip, so no
    // cell may cover them.
    CHECK(holders({-300, 300}) == 0);
    CHECK(holders({200, -300}) == 0);
}
