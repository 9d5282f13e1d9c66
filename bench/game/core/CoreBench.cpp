/*
 * Times the game's data layer without a window: typed values, saved values and a whole purchase.
 * Each benchmark first makes a Core, which sets up the services; the calls then go through static
 * functions and instances, not through the Core itself.
 */
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Settings.h"
#include "engine/data/Files.h"
#include "engine/data/Preferences.h"
#include "engine/scene/Stage.h"
#include "game/boot/settings.h"
#include "game/core/G_DataType.h"
#include "game/core/GameCore.h"
#include "game/core/GameEvents.h"
#include "game/core/PayManager.h"
#include "game/core/Purchase.h"
#include "tests/engine/TestFolder.h"
#include <benchmark/benchmark.h>

// Budgets: 10 million typed reads and 1 million saved reads a second; a purchase under 1 ms with its
// events and its save.
namespace {
struct Quiet : Logging {
    Quiet() { least = LogLevel::Nothing; }
};
// Members are made in the order written: the folder must come before files and preferences, which
// use its path, and the game's core comes last.
struct Core {
    TestFolder folder;
    Quiet logging;
    Settings settings{SETTINGS};
    Files files{{"content", "", folder.path}};
    Random random{1};
    Preferences preferences{folder.path + "/save"};
    Stage stage;
    GameCore core;
};
struct Ear {
    int heard = 0;
    void on(ItemCountChangeEvent&) { ++heard; }
};
}  // namespace

static void typedRead(benchmark::State& state) {
    Core core;
    int number = 0;
    for (auto _ : state) {
        benchmark::DoNotOptimize(GameDataManager::getVali(G_DataType(number)));
        // Goes round through the types 0 to 150, so that the reads aren't all of one value.
        number = number < 150 ? number + 1 : 0;
    }
}
BENCHMARK(typedRead);

static void typedWriteWithEvent(benchmark::State& state) {
    Core core;
    for (auto _ : state)
        GameDataManager::addVal(G_DataType::Coin_Collection, 1);
}
BENCHMARK(typedWriteWithEvent);

static void savedRead(benchmark::State& state) {
    Core core;
    std::vector<std::string> keys;
    for (int i = 0; i < 500; ++i) {
        keys.push_back("level_state_" + std::to_string(i));
        // Saved before the loop: only reads are timed, and each key asked for exists.
        PlayerUtils::Save(keys.back(), i);
    }
    std::size_t at = 0;
    for (auto _ : state) {
        benchmark::DoNotOptimize(PlayerUtils::GetInt(keys[at]));
        at = at + 1 < keys.size() ? at + 1 : 0;
    }
}
BENCHMARK(savedRead);

static void purchaseOnDisk(benchmark::State& state) {
    Core core;
    // Made at full size at once, since listeners are registered by address and the ears mustn't
    // move afterwards.
    std::vector<Ear> ears(30);  // as many screens listen
    for (Ear& ear : ears)
        GameEventDispatcher::addListener(&ear, &Ear::on);
    ItemManager::instance->AddItem(ItemID::Coin, 2'000'000'000);
    // Commits the stock of coins now, else the first timed round would carry its save.
    core.preferences.commitFrame();
    for (auto _ : state) {
        buy(PayManager::getConfig(2), {}, {PayReason::Buy, ItemID::Shield, 1}, [](Sale) { ItemManager::instance->AddItem(ItemID::Shield, 1); });
        // Part of the round, so that the time of a purchase includes its save.
        core.preferences.commitFrame();
    }
}
BENCHMARK(purchaseOnDisk);
