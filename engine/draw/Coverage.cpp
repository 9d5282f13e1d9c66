/*
 * Marks the grid cells that a turned quad touches, and turns marked cells back into rectangles.
 * Both work row by row on the bit masks. cellsOf clamps whatever lies outside the grid into its
 * border cells, so both methods stretch those cells out to BEYOND.
 */
#include "engine/draw/Coverage.h"
#include <algorithm>
#include <bit>

static constexpr float BEYOND = 1e5f;  // outside every window

void Coverage::addQuad(const Vec2 (&corners)[4]) {
    const auto [lowest, highest] = std::minmax({corners[0].y, corners[1].y, corners[2].y, corners[3].y});
    const Span span = cellsOf({{0, lowest}, {0, highest}});
    for (int row = span.first; row <= span.last; ++row) {
        const float low = row == 0 ? -BEYOND : mix(ALL.low.y, ALL.high.y, float(row) / ROWS);
        const float high = row == ROWS - 1 ? BEYOND : mix(ALL.low.y, ALL.high.y, float(row + 1) / ROWS);
        float left = BEYOND, right = -BEYOND;  // of the quad within this row
        const auto reach = [&](float x) {
            left = min(left, x);
            right = max(right, x);
        };
        for (int i = 0; i < 4; ++i) {
            // Within a row the quad is widest at a corner inside it or where a side crosses its
            // upper or lower border, so only these are measured. A level side crosses neither,
            // which avoids a division by zero.
            const Vec2 a = corners[i], b = corners[(i + 1) % 4];
            if (a.y >= low && a.y <= high)
                reach(a.x);
            for (const float edge : {low, high})
                if ((a.y < edge) != (b.y < edge))
                    reach(mix(a.x, b.x, (edge - a.y) / (b.y - a.y)));
        }
        // Nothing was reached if left is still beyond right.
        if (left <= right)
            rows[row] |= cellsOf({{left, 0}, {right, 0}}).columns;
    }
}
void Coverage::split(std::vector<Area>& areas) const {
    areas.clear();
    // Works on a copy, from which each finished rectangle is removed, so none overlap.
    Coverage left = *this;
    const auto edge = [](int cell, int count, float low, float high) {
        return cell == 0 ? -BEYOND : cell == count ? BEYOND : mix(low, high, float(cell) / float(count));
    };
    const auto corner = [&](int column, int row) {
        return Vec2{edge(column, COLUMNS, ALL.low.x, ALL.high.x), edge(row, ROWS, ALL.low.y, ALL.high.y)};
    };
    for (int row = 0; row < ROWS; ++row)
        while (left.rows[row]) {
            // The lowest run of set bits: 0110 gives first 1 and count 2.
            const int first = std::countr_zero(left.rows[row]), count = std::countr_one(left.rows[row] >> first);
            const std::uint32_t columns = columnsBetween(first, first + count - 1);
            int end = row;
            // Grows downwards while a row holds the whole run. The starting row always does, so
            // the loop around it moves on.
            for (; end < ROWS && (left.rows[end] & columns) == columns; ++end)
                left.rows[end] &= ~columns;
            areas.push_back({corner(first, row), corner(first + count, end)});
        }
}
