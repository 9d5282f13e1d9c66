// The longest frame from the tap that opens a screen until it stands; the first time after the start of
// the program, and again. Needs the art in build/art; run it from the root folder.
#include "engine/app/Game.h"
#include "game/boot/ThreeLanes.h"
#include "game/boot/settings.h"
#include "game/ui/UIManager.h"
#include <algorithm>
#include <benchmark/benchmark.h>
#include <chrono>
#include <epoxy/gl.h>
#include <thread>

static constexpr int UNTIL_IT_STANDS = 20, BEHIND_THE_LOADING_SCREEN = 100;  // frames

static double secondsNow() { return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count(); }
static GameOptions options() {
    GameOptions options;
    options.folders = {"content", "build/art", "build/bench"};
    options.date = "2026-05-01";
    return options;
}

// Returns the longest of the opening frames in seconds. It leaves the panel hidden, with frames
// run after that, so that it can be called again for the same panel.
static double openAndClose(Game& game, const char* panel) {
    double longest = 0;
    for (int i = 0; i < UNTIL_IT_STANDS; ++i) {
        const double start = secondsNow();
        // The call that opens the panel lies inside the first timed frame, so its own work counts.
        if (i == 0)
            UIManager::instance->ShowPanel(panel, 100);
        game.frame(1.0 / 60);
        // Waits until the GPU is done; otherwise its work would be left out, or fall into a later
        // frame.
        glFinish();
        longest = std::max(longest, secondsNow() - start);
    }
    UIManager::instance->HidePanel(panel, true);
    for (int i = 0; i < UNTIL_IT_STANDS; ++i)
        game.frame(1.0 / 60);
    return longest;
}
static void open(benchmark::State& state, const char* panel, bool first) {
    for (auto _ : state) {
        // A new game in each round, so that no panel is left from an earlier one.
        Game game(options(), SETTINGS);
        ThreeLanes threeLanes;
        ThreeLanes::skipStart();
        UIManager::instance->showAlertTip("…");
        for (int i = 0; i < BEHIND_THE_LOADING_SCREEN; ++i) {
            game.frame(1.0 / 60);
            // The frames advance the game's clock whatever the real time is. The pauses add at
            // least 100 * 8 = 800 ms of real time for work on other threads.
            std::this_thread::sleep_for(std::chrono::milliseconds(8));
        }
        // For "again" the panel is opened and closed once before, and that result is dropped.
        if (!first)
            openAndClose(game, panel);
        // Only the longest frame is reported, not the start of the game around it.
        state.SetIterationTime(openAndClose(game, panel));
    }
}
// The panel's name is turned into the text that ShowPanel gets. Each of the 7 repetitions calls
// open() anew, and only their aggregates are printed.
#define OPENING(panel, first, name) \
    BENCHMARK_CAPTURE(open, panel, #panel, first) \
        ->Name(name) \
        ->Unit(benchmark::kMillisecond) \
        ->UseManualTime() \
        ->Iterations(1) \
        ->Repetitions(7) \
        ->ReportAggregatesOnly()
OPENING(NoticeUI, true, "panel/longest frame of a dialog, first time");
OPENING(NoticeUI, false, "panel/longest frame of a dialog, again");
OPENING(showcase, true, "panel/longest frame of a menu with its hero, first time");
OPENING(showcase, false, "panel/longest frame of a menu with its hero, again");
