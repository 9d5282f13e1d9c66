/*
 * Measures whole frames of a crowded scene, drawn in a real window. Run builds the scene once from
 * generated meshes, and its frame() steps the stage, draws it, lays quads over it and shows the
 * picture. runFrame lets some frames pass unmeasured, then times each of the next ones and reports
 * the median, the 95th percentile, processor time, draws, triangles and allocations per frame. The
 * allocations come from a global counter that the replaced operator new raises, so the difference
 * of two readings gives what the frames between them took.
 */
#include "engine/draw/BlobShadow.h"
#include "engine/draw/Camera.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Haze.h"
#include "engine/draw/Mesh.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Particles.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Window.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/widgets/Atlases.h"
#include <algorithm>
#include <benchmark/benchmark.h>
#include <chrono>
#include <cmath>
#include <cstdlib>
#include <memory>
#include <new>
#include <sys/resource.h>

static long allocations = 0;  // of our own code: the driver's are not made by new
// Replaces the global operator new for the whole program, so standard containers and make_unique
// are counted too. The default new[] calls this one and is counted with it.
void* operator new(std::size_t size) {
    ++allocations;
    return std::malloc(size);
}
// Memory from the operator new above comes from malloc, so both forms of delete must give it to
// free.
void operator delete(void* memory) noexcept { std::free(memory); }
void operator delete(void* memory, std::size_t) noexcept { std::free(memory); }

class BenchThing : public Drawable {
public:
    DrawItem item;
    void draw(DrawList& list) override {
        // The place is read from the node at each draw, so a thing that was moved is listed where
        // it now stands.
        item.place = node().placement();
        list.add(item);
    }
    static void describe(Description<BenchThing>& d);
};
void BenchThing::describe(Description<BenchThing>& d) { d.plain(); }

namespace {
constexpr int WARM_UP = 30, FRAMES = 300, BONES = 22;

// A ball of about that many triangles, bent a little, so that it is lit as a figure is.
MeshData ball(int triangles, Vec3 radius, bool skinned = false) {
    // The first and last ring give one triangle per side, the others two, which makes 2 * sides *
    // (rings - 1). For 1000: rings = 15, sides = 500 / 14 = 35, and 980 triangles come out.
    const int rings = std::max(3, int(std::sqrt(triangles / 4.0))), sides = triangles / 2 / (rings - 1);
    MeshData data;
    // Both loops include their end: the last column lies on the first, so the quads below need no
    // wrapping. A ball of 4000 has 32 * 67 = 2144 vertices, well within the 16 bits of an index.
    for (int ring = 0; ring <= rings; ++ring)
        for (int side = 0; side <= sides; ++side) {
            const float up = float(ring) / float(rings) * 3.14159f, round = float(side) / float(sides) * 6.28318f;
            const Vec3 way{std::sin(up) * std::sin(round), -std::cos(up), std::sin(up) * std::cos(round)};
            // The direction from the centre serves as the normal too. Raising by radius.y puts the
            // lowest point at height 0, so the ball stands on its node.
            data.vertices.push_back(
                {way * radius + Vec3{0, radius.y, 0}, way, {}, {std::uint8_t(120 + side % 2 * 30), 160, std::uint8_t(90 + ring % 3 * 40), 255}});
            // Each ring hangs on two neighbouring bones, and the last bone is paired with bone 0.
            // The weights add up to 255.
            if (skinned)
                data.skins.push_back({{std::uint8_t(ring % BONES), std::uint8_t((ring + 1) % BONES), 0, 0}, {150, 105, 0, 0}});
        }
    for (int ring = 0; ring < rings; ++ring)
        for (int side = 0; side < sides; ++side) {
            // b is the vertex below a in the next row, sides + 1 further on.
            const int a = ring * (sides + 1) + side, b = a + sides + 1;
            // At ring 0 a and a + 1 are the same point, and at the last ring b and b + 1 nearly
            // so. The triangle that would have no area is left out at each end.
            if (ring)
                for (int corner : {a, a + 1, b + 1})
                    data.triangles.push_back(std::uint16_t(corner));
            if (ring < rings - 1)
                for (int corner : {a, b + 1, b})
                    data.triangles.push_back(std::uint16_t(corner));
        }
    return data;
}

// What a busy stretch of the road shows: ground, scenery, obstacles and coins, the hero and ten others
// with bones and outlines, shadows, sparks, and the display over it.
struct Run {
    // Members are made in the order written and destroyed in reverse. Atlases and renderer are
    // given pictures, and painter is given renderer, so each must stand below what it uses.
    Window window{"bench", 720, 1280};
    Pictures pictures{"build/art"};
    Atlases atlases{pictures};
    Renderer renderer{pictures};
    Painter painter{renderer};
    Stage stage;
    Mesh road{ball(600, {22, 0.2f, 5})}, hero{ball(4000, {3, 7, 3}, true)}, figure{ball(1000, {3, 5, 3}, true)};
    // The drawn items keep plain pointers to these meshes, so a mesh must stay alive and in its
    // place as long as its things are drawn.
    std::vector<std::unique_ptr<Mesh>> things;
    float bones[BONES * 12] = {};

    Node& node(Vec3 at) {
        Node& made = *new Node("thing");
        made.setParent(stage.root());
        made.setLocalPosition(at);
        return made;
    }
    void thing(const Mesh& mesh, Vec3 at, unsigned flags) {
        DrawItem& item = node(at).add<BenchThing>()->item;
        item.mesh = &mesh;
        item.flags = flags;
        if (!mesh.skinned())
            return;
        // All skinned things point at the one array of this Run: a change to it would bend every
        // one of them.
        item.bones = bones;
        item.boneCount = BONES;
    }
    Run() {
        atlases.add("effects", R"({"sprites": {"glow": [0, 0, 64, 64]}})", &pictures.spot());
        // Twelve floats per bone, a matrix of 3 by 4. Setting 0, 5 and 10 makes each the identity,
        // so the figures keep their rest shape while the skinning is still paid for.
        for (int i = 0; i < BONES; ++i)
            bones[i * 12] = bones[i * 12 + 5] = bones[i * 12 + 10] = 1;
        for (int i = 0; i < 30; ++i)
            things.push_back(std::make_unique<Mesh>(ball(180 + i * 8, {2 + float(i % 4), 3 + float(i % 5), 2})));
        for (int i = 0; i < 40; ++i)
            thing(road, {0, -0.3f, float(i) * 20}, 0);
        // The things take turns with the 30 meshes. x is one of -32, -16, 12, 16 and 32: the
        // middle lane is shifted by 12, so that nothing stands right in the hero's line.
        for (int i = 0; i < 250; ++i) {
            const float side = float(i % 5 - 2);
            thing(*things[std::size_t(i % 30)], {side * 16 + (side == 0 ? 12.0f : 0.0f), 0, 40 + float(i) * 3.4f}, DrawItem::Outline);
        }
        thing(hero, {0, 0, 0}, DrawItem::Outline);
        for (int i = 0; i < 10; ++i)
            thing(figure, {float(i % 3 - 1) * 12, 0, 50 + float(i) * 30}, DrawItem::Outline);
        for (int i = 0; i < 11; ++i)
            node({float(i % 3 - 1) * 12, 5, float(i) * 30}).add<BlobShadow>();
        for (int i = 0; i < 4; ++i) {
            Particles& sparks = *node({float(i - 2) * 8, 5, 20}).add<Particles>();
            sparks.rate = 30;
        }
        node({}).add<Haze>();
        Node& eye = node({0, 37, -59});
        eye.setLocalDegrees({18, 0, 0});
        eye.add<Camera>();
    }
    void frame() {
        stage.step(1.0 / 60);
        window.begin();
        stage.drawn([this] { renderer.draw(stage.root()); });
        painter.begin({});
        for (int i = 0; i < 80; ++i) {
            // Eight quads in a row and ten rows, five downwards from 600 and five upwards from
            // -600. For i = 41: x = 80 - 330 = -250, y = -600.
            const Vec2 low{float(i % 8) * 80 - 330, i < 40 ? 600.0f - float(i / 8) * 30 : -600.0f + float(i / 8 - 5) * 30};
            painter.quad(pictures.spot(), {low, low + Vec2{70, 0}, low + Vec2{70, 28}, low + Vec2{0, 28}}, {{0, 1}, {1, 1}, {1, 0}, {0, 0}},
                         Colour{});
        }
        painter.end();
        window.show();
        stage.finish();
    }
};

double seconds(const timeval& time) { return double(time.tv_sec) + double(time.tv_usec) / 1e6; }
double processorTime() {
    rusage usage;
    // RUSAGE_SELF adds up all threads of the process, so the result can exceed the time that
    // passed.
    getrusage(RUSAGE_SELF, &usage);
    return seconds(usage.ru_utime) + seconds(usage.ru_stime);
}
}  // namespace

// Budget: 14 ms, 20 ms for 95 of 100 frames, 35 ms of all cores, 350 draws, 130,000 triangles, no allocation.
static void runFrame(benchmark::State& state) {
    using Clock = std::chrono::steady_clock;
    Run run;
    // Given its full size here, so that storing the times allocates nothing while allocations are
    // counted.
    std::vector<double> times(FRAMES);
    for (auto _ : state) {
        for (int i = 0; i < WARM_UP; ++i)
            run.frame();
        // Reset only after the warm-up, as the two readings below are taken, so that all counters
        // cover the same FRAMES frames.
        run.renderer.figures = {};
        const long allocated = allocations;
        const double processor = processorTime();
        for (double& time : times) {
            const auto start = Clock::now();
            run.frame();
            time = std::chrono::duration<double, std::milli>(Clock::now() - start).count();
        }
        state.counters["allocations"] = double(allocations - allocated) / FRAMES;
        state.counters["cpu_ms"] = (processorTime() - processor) * 1000 / FRAMES;
    }
    // Sorted, the middle of 300 times is at 150, and at 285 stands the time that 285 frames didn't
    // exceed.
    std::sort(times.begin(), times.end());
    state.counters["median_ms"] = times[FRAMES / 2];
    state.counters["p95_ms"] = times[FRAMES * 95 / 100];
    state.counters["draws"] = run.renderer.figures.draws / FRAMES;
    state.counters["triangles"] = run.renderer.figures.triangles / FRAMES;
}
// One iteration already holds all 330 frames. The library's own time includes the warm-up, so the
// budget is to be compared with the counters.
BENCHMARK(runFrame)->Name("draw/frame of a run")->Iterations(1)->Repetitions(3)->Unit(benchmark::kMillisecond);
