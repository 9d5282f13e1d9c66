#include "engine/sound/Limiter.h"
#include <algorithm>
#include <cmath>
#include <doctest/doctest.h>
#include <vector>

static constexpr int RATE = 44100, PERIOD = 100;

// One second of a tone through the limiter; answers its last period on the left side, as shares of full scale.
static std::vector<double> lastPeriod(Limiter& limiter, double level) {
    std::vector<std::int16_t> stereo;
    for (int i = 0; i < RATE; ++i)
        stereo.insert(stereo.end(), 2, std::int16_t(32767 * level * Limiter::HEADROOM * std::sin(2 * M_PI * i / PERIOD)));
    limiter.apply(stereo);
    std::vector<double> left;
    for (std::size_t i = stereo.size() - 2 * PERIOD; i < stereo.size(); i += 2)
        left.push_back(stereo[i] / 32767.0);
    return left;
}

TEST_CASE("a sum that is too loud keeps its shape, and what follows has its own level again") {
    Limiter limiter;
    const std::vector<double> loud = lastPeriod(limiter, 1.9);
    const double peak = std::ranges::max(loud);
    CHECK(peak > 0.9);
    for (std::size_t i = 0; i < loud.size(); ++i)
        CHECK(std::abs(loud[i] - peak * std::sin(2 * M_PI * double(i) / PERIOD)) < 0.02);
    CHECK(std::ranges::max(lastPeriod(limiter, 0.4)) == doctest::Approx(0.4).epsilon(0.005));
}
