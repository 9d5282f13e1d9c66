#pragma once
#include "engine/base/Area.h"
#include <cstdint>

// A coarse map of where something was painted: one bit for each cell of about 23 x 28 canvas units.
class Coverage {
public:
    void clear() {
        for (std::uint32_t& row : rows)
            row = 0;
    }
    void add(const Area& area) {
        const Span span = cellsOf(area);
        for (int row = span.first; row <= span.last; ++row)
            rows[row] |= span.columns;
    }
    bool meets(const Area& area) const {
        const Span span = cellsOf(area);
        for (int row = span.first; row <= span.last; ++row)
            if (rows[row] & span.columns)
                return true;
        return false;
    }

private:
    static constexpr int ROWS = 64, COLUMNS = 32;
    static constexpr Area ALL{{-360, -900}, {360, 900}};  // the tallest window; what lies outside counts to the edge
    struct Span {
        int first, last;
        std::uint32_t columns;
    };
    static Span cellsOf(const Area& area) {
        const auto cell = [](float at, float low, float high, int count) {
            return int(clamp((at - low) / (high - low) * float(count), 0.0f, float(count - 1)));
        };
        const int left = cell(area.low.x, ALL.low.x, ALL.high.x, COLUMNS), right = cell(area.high.x, ALL.low.x, ALL.high.x, COLUMNS);
        return {cell(area.low.y, ALL.low.y, ALL.high.y, ROWS), cell(area.high.y, ALL.low.y, ALL.high.y, ROWS),
                ~0u >> (COLUMNS - 1 - (right - left)) << left};
    }
    std::uint32_t rows[ROWS] = {};
};
