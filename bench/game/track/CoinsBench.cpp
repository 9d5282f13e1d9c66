// A frame of a run on the plain road, with a logic step or more, without and with coins in view. "drawn" needs
// the art in build/art; run it from the root folder.
#include "engine/app/Game.h"
#include "engine/scene/Stage.h"
#include "game/basics/IGameInterface.h"
#include "game/boot/GameRules.h"
#include "game/boot/settings.h"
#include "game/core/GameCore.h"
#include "game/runner/Player.h"
#include "game/runner/items/Coins.h"
#include "game/runner/items/ItemsFactory.h"
#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

static void frame(benchmark::State& state, bool drawn) {
    GameOptions options;
    options.folders = {"content", "build/art", "build/bench"};
    options.date = "2026-05-01";
    Game game(options, SETTINGS);
    GameCore core;
    GameRules rules;
    IGameInterface screens;
    GameDataManager::StartGame(100, 0, -1, 3);
    game.templates.copy("world/test_road", game.stage.root());
    for (int i = 0; i < 30; ++i)
        game.frame(1.0 / 60, drawn);
    Player::self->canRun = false;  // the same view all the time
    const Point hero = Player::self->node().worldPosition();
    for (int i = 0; i < state.range(0); ++i)
        Coins::self->lay(1, hero + Vec3{12 * float(i % 3 - 1), 7, 20 + 5 * float(i / 3)});
    for (auto _ : state) {
        game.frame(1.0 / 60, drawn);
        if (drawn)
            glFinish();
    }
}
BENCHMARK_CAPTURE(frame, rules, false)->Name("coins/rules")->Arg(0)->Arg(100)->Arg(500)->Unit(benchmark::kMicrosecond);
BENCHMARK_CAPTURE(frame, drawn, true)->Name("coins/drawn")->Arg(0)->Arg(100)->Arg(500)->Unit(benchmark::kMillisecond);
