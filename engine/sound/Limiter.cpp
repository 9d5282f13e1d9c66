#include "engine/sound/Limiter.h"
#include <algorithm>
#include <cstdlib>

static constexpr float CEILING = 32000;   // of 32767
static constexpr float RECOVERY = 2e-4f;  // share of the missing gain that returns with each sample: most of it in 0.2 s

void Limiter::apply(std::span<std::int16_t> stereo) {
    for (std::size_t i = 0; i + 1 < stereo.size(); i += 2) {
        const float peak = float(std::max(std::abs(stereo[i]), std::abs(stereo[i + 1])));
        gain += (1 / HEADROOM - gain) * RECOVERY;
        if (peak * gain > CEILING)
            gain = CEILING / peak;
        for (std::int16_t& sample : stereo.subspan(i, 2))
            sample = std::int16_t(float(sample) * gain);
    }
}
