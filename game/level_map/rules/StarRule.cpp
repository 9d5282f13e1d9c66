#include "game/level_map/rules/StarRule.h"
#include <algorithm>

int starsFor(int measure, const std::vector<int>& thresholds) {
    const int most = int(thresholds.size());
    const auto threshold = [&](int star) { return thresholds[std::size_t(star - 1)]; };
    if (measure < 0)
        return 0;
    int stars = 0;
    if (most > 1 && threshold(1) < threshold(2)) {
        while (stars < most && measure >= threshold(stars + 1))
            ++stars;
    } else
        for (stars = most; stars > 0 && measure > threshold(stars);)
            --stars;
    return std::max(stars, 1);
}
