// What the start of the game spends before its second picture: all tables read, checked and linked, the first screen made.
#include "engine/app/Game.h"
#include "game/boot/ThreeLanes.h"
#include "game/boot/settings.h"
#include <benchmark/benchmark.h>
#include <filesystem>

static void start(benchmark::State& state) {
    const std::string folder = std::filesystem::temp_directory_path() / "threelanes-catalogues";
    GameOptions options;
    options.folders = {"content", "build/art", folder};
    Game game(options, SETTINGS);
    for (auto _ : state) {
        ThreeLanes rules;
        game.frame(1.0 / 60, false);
    }
    std::filesystem::remove_all(folder);
}
BENCHMARK(start)->Iterations(1)->Repetitions(5)->ReportAggregatesOnly()->Unit(benchmark::kMillisecond);
