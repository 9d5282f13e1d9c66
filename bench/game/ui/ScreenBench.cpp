// What a screen of eighty widgets costs in a frame, on the game's thread. Needs the pictures in
// build/art; run it from the root folder.
#include "engine/base/Random.h"
#include "engine/base/Settings.h"
#include "engine/data/Files.h"
#include "engine/data/Preferences.h"
#include "engine/draw/Models.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/Window.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Font.h"
#include "engine/widgets/Label.h"
#include "game/boot/settings.h"
#include "game/core/GameCore.h"
#include "tests/engine/TestFolder.h"
#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

namespace {
// Everything needed to draw one screen. The order of the members matters: font asks files for its
// path, renderer takes pictures, painter takes renderer and canvas takes the window's screen, so
// each stands below what it uses.
struct Menu {
    TestFolder folder;
    Settings settings{SETTINGS};
    Random random{1};
    Preferences preferences{folder.path + "/save"};
    Files files{{"content", "build/art", folder.path}};
    Window window{"bench", 720, 1280};
    Pictures pictures{"build/art"};
    Models models;
    Renderer renderer{pictures};
    Painter painter{renderer};
    Stage stage;
    Templates templates{"content"};
    Font font{files.path("art/fonts/smiley.ttf")};
    Atlases atlases{pictures, &files};
    Canvas canvas{*new Node("UIRoot"), window.screen};
    GameCore core;  // the screen counts coins
    // Hangs the canvas below the stage, so that the screens copied into it belong to the stage's
    // tree.
    Menu() { canvas.root().setParent(stage.root()); }
    Node& show() {
        Node& screen = *templates.copy("screens/samples/showcase", canvas.root());
        screen.child("stage")->setActive(false);  // the figure is measured elsewhere
        return screen;
    }
    // Begins a picture and draws, but doesn't show it: the picture is left open for the caller.
    void frame() {
        window.begin();
        canvas.draw(painter);
    }
};
}  // namespace

static void arrange(benchmark::State& state) {
    Menu menu;
    menu.show();
    for (auto _ : state)
        benchmark::DoNotOptimize(menu.canvas.arrange().data());
    // Arranged once more after the loop, only to report how many widgets there are.
    state.counters["widgets"] = double(menu.canvas.arrange().size());
}
BENCHMARK(arrange)->Name("screen/find and order widgets")->Unit(benchmark::kMicrosecond);

static void drawScreen(benchmark::State& state) {
    Menu menu;
    menu.show();
    // The first draws may have to prepare things, so three go by before the figures are reset and
    // the timing starts.
    for (int i = 0; i < 3; ++i)
        menu.frame();
    menu.renderer.figures = {};
    for (auto _ : state) {
        menu.canvas.draw(menu.painter);
        state.PauseTiming();
        // Shows the picture and begins the next one outside the timing. Each draw thus finds a
        // picture begun, the first one by the last frame() above.
        menu.window.show();
        menu.window.begin();
        glFinish();  // else the GPU's work of the last frame is waited for, and counted
        state.ResumeTiming();
    }
    // A total over all rounds, which kAvgIterations divides by their number.
    state.counters["draws"] = benchmark::Counter(menu.renderer.figures.draws, benchmark::Counter::kAvgIterations);
}
BENCHMARK(drawScreen)->Name("screen/draw")->Unit(benchmark::kMicrosecond)->Iterations(300);

static void showScreen(benchmark::State& state) {
    Menu menu;
    // One copy is made and destroyed untimed, so that what only the first one needs isn't counted.
    menu.show().destroy();
    for (auto _ : state) {
        menu.show().destroy();
        // Inside the round, so that what the stage does at the end of a frame with a destroyed
        // screen is timed too.
        menu.stage.finish();
    }
}
BENCHMARK(showScreen)->Name("screen/copy, show and destroy")->Unit(benchmark::kMicrosecond);

static void changeNumber(benchmark::State& state) {
    Menu menu;
    Label& label = *menu.show().child("top/coins/amount")->component<Label>();
    int number = 100000;
    for (auto _ : state) {
        // A different text in each round, so the label can't reuse the one before. Counting from
        // 100001 keeps it at six digits for 899,999 rounds.
        label.setText(std::to_string(++number));
        benchmark::DoNotOptimize(label.printed());
    }
}
BENCHMARK(changeNumber)->Name("screen/a text that changes")->Unit(benchmark::kMicrosecond);
