// A frame with 10,000 routines: half of them wait for seconds, half go on in each frame.
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Stage.h"
#include <benchmark/benchmark.h>

struct Waiter : Component {
    long steps = 0;
    Routine eachFrame() {
        for (;;) {
            // Waiting comes first in each turn. Without it the endless loop would never give
            // control back.
            AWAIT(nextFrame());
            ++steps;
        }
    }
    Routine eachMinute() {
        for (;;) {
            AWAIT(seconds(60));
            ++steps;
        }
    }
    void begin(int count) {
        // Odd numbers go on in each frame, even ones wait a minute: of 10,000 there are 5,000 of
        // each.
        for (int i = 0; i < count; ++i)
            run(i % 2 ? eachFrame() : eachMinute());
    }
    static void describe(Description<Waiter>& d);
};
void Waiter::describe(Description<Waiter>& d) { d.plain(); }

static void routines(benchmark::State& state) {
    Stage stage;
    // The routines are started before the loop, so their start isn't timed.
    stage.root().add<Waiter>()->begin(int(state.range(0)));
    for (auto _ : state)
        stage.frame();
}
BENCHMARK(routines)->Arg(100)->Arg(10000)->Unit(benchmark::kMicrosecond);
