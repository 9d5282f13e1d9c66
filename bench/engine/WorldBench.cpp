// One fixed step of the world: 1,500 triggers, 21 of them movers, half of all move each step.
#include "engine/scene/Templates.h"
#include "engine/world/World.h"
#include <benchmark/benchmark.h>

static void worldStep(benchmark::State& state) {
    Stage stage;
    World world(stage);
    Templates templates("/nowhere");
    templates.load("still", "<node><BoxTrigger size='6 6 2'/></node>");
    templates.load("mover", "<node><BoxTrigger size='4 13 4' mover='true'/></node>");
    std::vector<Node*> nodes;
    for (int i = 0; i < state.range(0); ++i) {
        // Every seventieth node is a mover, beginning with 0: of 300 these are 0, 70, 140, 210 and
        // 280.
        Node& node = *templates.copy(i % 70 ? "still" : "mover", stage.root());
        node.setLocalPosition({float(i % 3 - 1) * 12, 0, float(i) * 2});
        nodes.push_back(&node);
    }
    for (auto _ : state) {
        // Even numbers move, and multiples of 70 are even, so every mover moves in each round.
        // Nothing is put back: the moving half travels on past the still ones.
        for (std::size_t i = 0; i < nodes.size(); i += 2)
            nodes[i]->move({0, 0, 3.6f});
        stage.frame(0.02);
    }
}
BENCHMARK(worldStep)->Arg(300)->Arg(800)->Arg(1500)->Unit(benchmark::kMicrosecond);
