#pragma once
#include "engine/base/Vec.h"

// An axis-aligned rectangle from its lower left to its upper right corner.
struct Area {
    Vec2 low, high;
    static constexpr Area around(Vec2 centre, Vec2 size) { return {centre - size * 0.5f, centre + size * 0.5f}; }
    constexpr Vec2 size() const { return high - low; }
    constexpr Vec2 centre() const { return (low + high) * 0.5f; }
    constexpr bool empty() const { return high.x <= low.x || high.y <= low.y; }
    constexpr bool holds(Vec2 p) const { return p.x >= low.x && p.x <= high.x && p.y >= low.y && p.y <= high.y; }
    friend constexpr Area operator&(Area a, Area b) {  // the intersection, which may be empty
        return {{max(a.low.x, b.low.x), max(a.low.y, b.low.y)}, {min(a.high.x, b.high.x), min(a.high.y, b.high.y)}};
    }
    friend constexpr Area operator|(Area a, Area b) {  // the smallest around both
        return {{min(a.low.x, b.low.x), min(a.low.y, b.low.y)}, {max(a.high.x, b.high.x), max(a.high.y, b.high.y)}};
    }
    friend constexpr bool operator==(const Area&, const Area&) = default;
};
