// What figures cost in a frame: clips, poses and the list of what is drawn, without the drawing itself.
// Needs the models in build/art; run it from the root folder.
#include "engine/data/Files.h"
#include "engine/draw/DrawList.h"
#include "engine/draw/Model.h"
#include "engine/draw/Models.h"
#include "engine/scene/Stage.h"
#include "engine/scene/Templates.h"
#include <benchmark/benchmark.h>

static void figures(benchmark::State& state, const char* clip, bool seen) {
    Files files({"content", "build/art", "build/bench"});
    Models models;
    // Asked before anything is copied, so that a run without the art is reported as skipped
    // instead of measured.
    if (!models.has("heroes/hero100"))
        return state.SkipWithError("build the target \"art\" first");
    Stage stage;
    Templates templates("content");
    templates.load("hero", std::string("<node><Model model='heroes/hero100'/><ClipPlayer clips='heroes/hero_clips' play='") + clip + "'/></node>");
    for (int i = 0; i < state.range(0); ++i)
        templates.copy("hero", stage.root());
    // Loading the template and copying the figures happen before this loop and aren't timed.
    for (auto _ : state) {
        stage.frame();
        // A new list in each round, so it never holds more than one frame. Making and freeing it
        // is timed even when it stays empty.
        DrawList list;
        // With seen false no model's draw is called: the round is then the stage's frame alone.
        if (seen)
            stage.root().eachBelow<Model>([&](Model& model) { model.draw(list); });
    }
}
BENCHMARK_CAPTURE(figures, seen, "run3", true)->Arg(10)->Arg(100)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(figures, unseen, "run3", false)->Arg(10)->Arg(100)->Unit(benchmark::kMicrosecond);

static void loadHero(benchmark::State& state) {
    Files files({"content", "build/art", "build/bench"});
    if (!Models().has("heroes/hero100"))
        return state.SkipWithError("build the target \"art\" first");
    for (auto _ : state) {
        // Made anew in each round, so that nothing this object holds is carried over from the
        // round before.
        Models models;
        benchmark::DoNotOptimize(&models.get("heroes/hero100"));
    }
}
BENCHMARK(loadHero)->Unit(benchmark::kMillisecond);
