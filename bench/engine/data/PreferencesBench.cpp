/*
 * Times the store of saved values in a folder of its own: finding a key, committing a frame with
 * and without changes, and opening a store that was filled before. Where entries are needed,
 * fill() writes and commits them ahead of the timed loop.
 */
#include "engine/data/Preferences.h"
#include "tests/engine/TestFolder.h"
#include <benchmark/benchmark.h>

// A save as a player of some weeks has it.
static void fill(Preferences& save, int entries) {
    for (int i = 0; i < entries; ++i)
        save.setText("a scrambled key of usual length " + std::to_string(i), "a scrambled value " + std::to_string(i));
    save.commitFrame();
}

static void readOneOf2000(benchmark::State& state) {
    TestFolder folder;
    Preferences save(folder.path);
    fill(save, 2000);
    // One of the keys that fill() wrote, so the search succeeds.
    const std::string key = "a scrambled key of usual length 1234";
    for (auto _ : state)
        benchmark::DoNotOptimize(save.find(key));
}
BENCHMARK(readOneOf2000);

static void frameThatSavesThreeValues(benchmark::State& state) {
    TestFolder folder;
    Preferences save(folder.path);
    fill(save, 2000);
    int number = 0;
    for (auto _ : state) {
        // The number rises with each call, so every round stores values that differ from the last.
        for (const char* key : {"coins", "gems", "score"})
            save.setInt(key, ++number);
        save.commitFrame();
    }
}
BENCHMARK(frameThatSavesThreeValues);

static void frameWithoutChanges(benchmark::State& state) {
    TestFolder folder;
    Preferences save(folder.path);
    for (auto _ : state)
        save.commitFrame();
}
BENCHMARK(frameWithoutChanges);

static void startWith2000Values(benchmark::State& state) {
    TestFolder folder;
    {
        // The block destroys this store before the timed ones open the same folder.
        Preferences save(folder.path);
        fill(save, 2000);
    }
    for (auto _ : state)
        Preferences save(folder.path);
}
BENCHMARK(startWith2000Values)->Unit(benchmark::kMillisecond);
