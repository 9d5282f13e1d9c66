#pragma once
#include "engine/base/Area.h"
#include <cstdint>
#include <vector>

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
    void addQuad(const Vec2 (&corners)[4]);  // of a quad that may be turned: only the cells that it touches
    void add(const Coverage& other) {
        for (int row = 0; row < ROWS; ++row)
            rows[row] |= other.rows[row];
    }
    friend Coverage operator&(const Coverage& cells, const Area& area) {
        const Span span = cellsOf(area);
        Coverage inside;
        for (int row = span.first; row <= span.last; ++row)
            inside.rows[row] = cells.rows[row] & span.columns;
        return inside;
    }
    bool meets(const Area& area) const {
        const Span span = cellsOf(area);
        for (int row = span.first; row <= span.last; ++row)
            if (rows[row] & span.columns)
                return true;
        return false;
    }
    // Its cells in few rectangles that don't overlap.
    void split(std::vector<Area>& areas) const;

private:
    static constexpr int ROWS = 64, COLUMNS = 32;
    static constexpr Area ALL{{-360, -900}, {360, 900}};  // the tallest window; what lies outside counts to the edge
    static constexpr float EDGE = 0.01f;                  // What ends exactly between two cells may touch a pixel of either.
    struct Span {
        int first, last;
        std::uint32_t columns;
    };
    static std::uint32_t columnsBetween(int left, int right) { return ~0u >> (COLUMNS - 1 - (right - left)) << left; }
    static Span cellsOf(const Area& area) {
        const auto cell = [](float at, float low, float high, int count) {
            return int(clamp((at - low) / (high - low) * float(count), 0.0f, float(count - 1)));
        };
        const int left = cell(area.low.x - EDGE, ALL.low.x, ALL.high.x, COLUMNS), right = cell(area.high.x + EDGE, ALL.low.x, ALL.high.x, COLUMNS);
        return {cell(area.low.y - EDGE, ALL.low.y, ALL.high.y, ROWS), cell(area.high.y + EDGE, ALL.low.y, ALL.high.y, ROWS),
                columnsBetween(left, right)};
    }
    std::uint32_t rows[ROWS] = {};
};
