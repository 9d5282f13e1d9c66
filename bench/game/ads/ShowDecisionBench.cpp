// Budget: a show decision takes under 10 µs. Needs the art in build/art; run it from the root folder.
#include "engine/app/Game.h"
#include "game/ads/OrrinSDKAssist.h"
#include "game/ads/module/VexAdsAPI.h"
#include "game/boot/ThreeLanes.h"
#include "game/boot/settings.h"
#include <benchmark/benchmark.h>

static constexpr int UNTIL_UNITS_ARE_READY = 300;  // frames
static constexpr int BETWEEN_SCREENS = 1;          // a position whose packaged rate is 0

// Measures `ask` with the packaged configuration. It returns false when the module didn't take the way that is meant.
static void measure(benchmark::State& state, bool (*ask)()) {
    GameOptions options;
    options.folders = {"content", "build/art", "build/bench"};
    options.date = "2026-05-01";
    Game game(options, SETTINGS);
    ThreeLanes threeLanes;
    ThreeLanes::skipStart();
    OrrinSDKAssist::InitSDK();
    for (int i = 0; i < UNTIL_UNITS_ARE_READY; ++i)
        game.frame(1.0 / 60);
    if (!ask())
        return state.SkipWithError("the advert module isn't ready");
    for (auto _ : state)
        benchmark::DoNotOptimize(ask());
}

// An interstitial goes through every test up to the draw, and is reported to the analytics services.
static void showDecision(benchmark::State& state) {
    measure(state, [] { return VexAdsAPI::ShowAd(BETWEEN_SCREENS, nullptr) == AdStatus::RATE_SKIP; });
}
BENCHMARK(showDecision)->Iterations(100'000);

static void videoOffer(benchmark::State& state) {
    measure(state, [] { return VexAdsAPI::checkCanShowEnter(AdType::Video, int(IosVideoType::商店界面)); });
}
BENCHMARK(videoOffer)->Iterations(100'000);
