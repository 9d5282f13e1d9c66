#include "game/level_map/rules/StarRule.h"
#include <doctest/doctest.h>
#include <string>

TEST_CASE("stars of a won level") {
    struct Case {
        std::string what;
        int measure;
        std::vector<int> thresholds;
        int stars;
    };
    const Case cases[] = {
        {"the top threshold itself counts", 300, {100, 200, 300}, 3},
        {"one short of it does not", 299, {100, 200, 300}, 2},
        {"a win earns at least one", 0, {100, 200, 300}, 1},
        {"misses: the lowest bound counts", 2, {9, 5, 2}, 3},
        {"one miss more", 3, {9, 5, 2}, 2},
        {"more misses than any bound", 40, {9, 5, 2}, 1},
        {"equal thresholds read as falling", 6, {5, 5, 5}, 1},
        {"no measure was written", -1, {100, 200, 300}, 0},
        {"no thresholds: their rows are missing", 7, {}, 1},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        CHECK(starsFor(c.measure, c.thresholds) == c.stars);
    }
}
