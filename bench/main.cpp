#include <benchmark/benchmark.h>
#include <cstdlib>

int main(int count, char** words) {
    setenv("SDL_VIDEODRIVER", "offscreen", 0);  // A desktop would show each picture at its own pace.
    benchmark::Initialize(&count, words);
    if (benchmark::ReportUnrecognizedArguments(count, words))
        return EXIT_FAILURE;
    benchmark::RunSpecifiedBenchmarks();
    benchmark::Shutdown();
}
