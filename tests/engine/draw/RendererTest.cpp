#include "engine/draw/Haze.h"
#include "engine/draw/Sky.h"
#include "engine/draw/SmoothSurface.h"
#include "engine/scene/Layers.h"
#include "tests/engine/draw/Studio.h"
#include <cmath>

static const Vec2 MIDDLE{45, 80};
extern long allocations;

TEST_CASE_FIXTURE(Studio, "what is nearer covers what is farther, in whatever order it was made") {
    block({0, 0, 10}, Block::RED);
    block({0, 0, 20}, Block::GREEN).node().setLocalScale({3, 1, 1});
    draw();
    CHECK(alike(at(MIDDLE), Block::RED));
    const Vec3 beside = camera.toPixel({2.4, 0, 19});
    CHECK(alike(at({beside.x, beside.y}), Block::GREEN));
    CHECK(alike(at({45, 10}), {0, 0, 0}));
}
TEST_CASE_FIXTURE(Studio, "a place in the world and its point on the screen lead to each other") {
    camera.node().setLocalPosition({30, 12, 100000});
    camera.node().setLocalDegrees({18, 30, 0});
    const Point place = camera.node().placement().point({1.5f, -3, 40});
    const Vec3 pixel = camera.toPixel(place);
    const View::Ray ray = camera.through({pixel.x, pixel.y});
    CHECK(length(cross(ray.way, place - ray.from)) < 0.01f);
    CHECK(pixel.z == doctest::Approx(40));
    CHECK(camera.toPixel(camera.node().placement().point({0, 0, -5})).z < 0);

    block(place - Point{}, Block::RED).node().setWorldPosition(place);  // and it is drawn there, far from the origin
    draw();
    CHECK(alike(at({pixel.x, pixel.y}), Block::RED));
}
TEST_CASE_FIXTURE(Studio, "haze covers evenly from its start to its end, and a zone's haze goes before the theme's") {
    Haze& theme = *node("theme").add<Haze>();
    theme.start = 10;
    theme.end = 30;
    theme.colour = Block::BLUE;
    block({0, 0, 21}, Block::RED);
    draw();
    CHECK(alike(at(MIDDLE), {0.5f, 0, 0.5f}));
    Haze& zone = *node("zone").add<Haze>();
    zone.order = 1;
    zone.start = 30;
    zone.end = 40;
    draw();
    CHECK(alike(at(MIDDLE), Block::RED));
    zone.switchOn(false);
    draw();
    CHECK(alike(at(MIDDLE), {0.5f, 0, 0.5f}));
}
TEST_CASE_FIXTURE(Studio, "cameras draw by depth, each its layers, into its part of the window") {
    const int role = Layers::add("TestRole");
    block({0, 0, 10}, Block::RED);
    block({0, 0, 5}, Block::GREEN).node().setLayer(role);
    camera.layers = 1u << Layers::Default;
    Camera& front = newCamera(1);
    front.layers = 1u << role;
    front.corner = {0.5f, 0.5f};
    front.part = {0.5f, 0.5f};
    front.background = Block::BLUE;
    draw();
    CHECK(alike(at({40, 75}), Block::RED));     // not the green one, which stands before it
    CHECK(alike(at({47, 82}), Block::BLUE));    // the second camera's corner
    CHECK(alike(at({67, 120}), Block::GREEN));  // in its middle
    CHECK(Camera::main().get() == &front);
    front.clear = Camera::Clear::Depth;
    draw();
    CHECK(alike(at({47, 82}), Block::RED));
    front.node().setActive(false);
    CHECK(Camera::main().get() == &camera);
}
TEST_CASE_FIXTURE(Studio, "a shaken picture moves and leaves no gap") {
    block({0, 0, 10}, Block::RED).node().setLocalScale({20, 1, 1});
    camera.background = Block::BLUE;
    draw();
    const Colour edge = at({45, 63});
    CHECK(alike(edge, Block::BLUE));
    camera.corner = {0, -0.05f};
    draw();
    CHECK(alike(at({45, 63}), Block::RED));
    CHECK(alike(at({45, 159}), Block::BLUE));
}
TEST_CASE_FIXTURE(Studio, "see-through things mix with what lies behind them, whatever was added first") {
    block({0, 0, 5}, {0, 1, 0, 0.5f});
    block({0, 0, 10}, {0, 0, 1, 0.5f});
    block({0, 0, 20}, Block::RED);
    draw();
    CHECK(alike(at(MIDDLE), {0.25f, 0.5f, 0.25f}));
    block({0, 0, 3.5f}, {0.5f, 0, 0}, DrawItem::NoLight | DrawItem::Additive);
    draw();
    CHECK(alike(at(MIDDLE), {0.75f, 0.5f, 0.25f}));
}
TEST_CASE_FIXTURE(Studio, "the outline surrounds a thing and hides none of it") {
    camera.background = Block::WHITE;
    Block& thing = block({0, 0, 8}, Block::RED, DrawItem::NoLight);
    auto dark = [this] {
        int count = 0;
        for (std::size_t i = 0; i < seen.pixels.size(); i += 4)
            count += seen.pixels[i] < 128;
        return count;
    };
    draw();
    CHECK(dark() == 0);
    thing.item.flags |= DrawItem::Outline;
    draw();
    CHECK(dark() > 10);
    CHECK(alike(at(MIDDLE), Block::RED));
}
TEST_CASE_FIXTURE(Studio, "a rehearsal draws in all the usual ways, outlines among them, and shows nothing") {
    renderer.rehearse();
    renderer.figures = {};
    while (renderer.warmingUp()) {
        draw();
        CHECK(alike(at(MIDDLE), {0, 0, 0}));
    }
    const int solid = 3, outlines = 3, seeThrough = 3, sky = 1, quads = 2;
    CHECK(renderer.figures.draws == solid + outlines + seeThrough + sky + quads);
}
TEST_CASE_FIXTURE(Studio, "the sky rises from its horizon, and things stand before it") {
    Sky& sky = *node("sky").add<Sky>();
    sky.horizon = Block::RED;
    sky.top = Block::BLUE;
    camera.clear = Camera::Clear::Sky;
    block({0, -3, 10}, Block::GREEN);
    draw();
    CHECK(alike(at({45, 78}), Block::RED));
    CHECK(alike(at({45, 159}), Block::BLUE));
    const Vec3 below = camera.toPixel({0, -3, 9});
    CHECK(alike(at({below.x, below.y}), Block::GREEN));
}
TEST_CASE_FIXTURE(Studio, "where a backdrop ends, the horizon goes on") {
    node("sky").add<Sky>()->horizon = Block::RED;
    camera.clear = Camera::Clear::Sky;
    block({0, 3, 10}, Block::BLUE, DrawItem::Backdrop | DrawItem::NoLight);
    draw();
    const Vec3 above = camera.toPixel({0, 3, 9});
    CHECK(alike(at({above.x, above.y}), Block::BLUE));
    CHECK(alike(at({45, 5}), Block::RED));
}
TEST_CASE_FIXTURE(Studio, "a long thing beside the view isn't drawn, unless it reaches in") {
    Node& bar = block({30, 0, 20}, Block::RED).node();
    bar.setLocalScale({1, 1, 30});
    for (const int turn : {0, 90}) {
        CAPTURE(turn);
        bar.setLocalDegrees({0, float(turn), 0});
        renderer.figures = {};
        draw();
        CHECK(renderer.figures.draws == (turn ? 1 : 0));
        CHECK(alike(at({47, 80}), turn ? Block::RED : Colour{0, 0, 0}));
    }
}
TEST_CASE_FIXTURE(Studio, "a steady picture allocates nothing") {
    node("haze").add<Haze>();
    for (int i = 0; i < 20; ++i)
        block({float(i) - 10, 0, 10}, {1, 1, 1, i % 3 ? 1.0f : 0.5f}, DrawItem::Outline);
    draw();
    draw();
    window.begin();
    const long before = allocations;
    renderer.draw(stage.root());
    CHECK(allocations == before);
}
TEST_CASE_FIXTURE(Studio, "many copies of one thing are one draw, each in its place") {
    Block& many = block({0, 0, 20}, Block::RED);
    const float places[2][3][4] = {{{1, 0, 0, -4}, {0, 1, 0, 0}, {0, 0, 1, 0}}, {{1, 0, 0, 4}, {0, 1, 0, 6}, {0, 0, 1, 0}}};
    many.item.bones = &places[0][0][0];
    many.item.boneCount = 2;
    many.item.copies = true;
    const int before = renderer.figures.draws;
    draw();
    CHECK(renderer.figures.draws == before + 1);
    for (const Point place : {Point{-4, 0, 19}, Point{4, 6, 19}}) {
        const Vec3 pixel = camera.toPixel(place);
        CHECK(alike(at({pixel.x, pixel.y}), Block::RED));
    }
    CHECK(alike(at(MIDDLE), {0, 0, 0}));
}
TEST_CASE_FIXTURE(Studio, "a smooth surface takes one picture, and then the window is drawn again") {
    block({0, 0, 10}, Block::RED).node().setLocalDegrees({0, 0, 20});
    {
        window.begin();
        SmoothSurface surface(window.screen.width(), window.screen.height());
        renderer.draw(stage.root());
        surface.finish();
        seen = window.picture();
    }
    CHECK(alike(at(MIDDLE), Block::RED));
    CHECK(alike(at({2, 2}), {0, 0, 0}));
    int between = 0;
    for (std::size_t i = 0; i < seen.pixels.size(); i += 4)
        between += seen.pixels[i] > 40 && seen.pixels[i] < 215;
    CHECK(between > 10);
    draw();
    CHECK(alike(at(MIDDLE), Block::RED));
}
TEST_CASE_FIXTURE(Studio, "what is far away is drawn in fewer triangles") {
    MeshData data = Block::cube(30);
    data.coarser[0].assign(data.triangles.end() - 6, data.triangles.end());  // the side that the camera sees
    const Mesh mesh(std::move(data));
    struct Case {
        float distance;  // of the nearest side
        int triangles;
    };
    Block& thing = block({}, Block::RED);
    thing.item.mesh = &mesh;
    for (const Case& c : {Case{Mesh::FAR[0] - 1, 12}, {Mesh::FAR[0] + 1, 2}, {Mesh::FAR[1] + 1, 2}}) {
        CAPTURE(c.distance);
        thing.node().setLocalPosition({0, 0, c.distance + 30});
        renderer.figures = {};
        draw();
        CHECK(renderer.figures.triangles == c.triangles);
        CHECK(alike(at(MIDDLE), Block::RED));
    }
}
