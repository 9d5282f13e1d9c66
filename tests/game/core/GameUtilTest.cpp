#include "game/core/GameUtil.h"
#include <doctest/doctest.h>

TEST_CASE("weights as buckets") {
    struct Case {
        int p, index;
    };
    for (const Case& c : {Case{0, 0}, {9, 0}, {10, 1}, {29, 1}, {30, 2}, {59, 2}, {60, 0}, {-1, 0}}) {
        CAPTURE(c.p);
        CHECK(GameUtil::GetIDByRateArray({10, 20, 30}, c.p) == c.index);
    }
    CHECK(GameUtil::GetIDByRateArray({}, 5) == 0);
}
