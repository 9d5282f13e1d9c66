/*
 * Reduces a texture to one byte per patch and answers from these bytes what a part of it hides.
 * add() appends kinds row by row from the top; until the last row is there, knows() turns
 * questions down and of() and round() fall back to the answer that promises nothing. Patches of
 * one opaque colour hold an index into `colours`, counted from FirstColour.
 */
#include "engine/draw/Patches.h"
#include <algorithm>
#include <cmath>
#include <cstring>

// Three kinds come before the colours, so the last index, 252, gives 255, the most a byte holds.
static constexpr std::size_t MOST_COLOURS = 253;  // a patch of a further one is merely opaque

static int patchesIn(int pixels) { return (pixels + Patches::SIDE - 1) / Patches::SIDE; }

Patches::Patches(int width, int height) : width(width), height(height), columns(patchesIn(width)) {
    kinds.reserve(std::size_t(columns * patchesIn(height)));
}
void Patches::add(const std::uint8_t* rgba, int rows) {
    for (int row = 0; row < rows; row += SIDE)
        for (int column = 0; column < columns; ++column)
            kinds.push_back(kindOf(rgba + std::size_t(row * width) * 4, column, min(rows - row, SIDE)));
}
// Stops at the first pixel that rules out both opaque and clear. Patches at the right and lower
// edge may have fewer pixels.
std::uint8_t Patches::kindOf(const std::uint8_t* rgba, int column, int rows) {
    const auto at = [&](int x, int y) { return rgba + std::size_t(y * width + x) * 4; };
    const std::uint8_t* first = at(column * SIDE, 0);
    bool even = true, opaque = true, clear = true;
    for (int y = 0; y < rows; ++y)
        for (int x = column * SIDE; x < min(column * SIDE + SIDE, width); ++x) {
            opaque = opaque && at(x, y)[3] == 255;
            clear = clear && at(x, y)[3] == 0;
            if (!opaque && !clear)
                return SeeThrough;
            even = even && !std::memcmp(at(x, y), first, 4);
        }
    if (clear)
        return Clear;
    if (!even)
        return Opaque;
    const auto same = [&](const Pixel& colour) { return !std::memcmp(colour.data(), first, 4); };
    const auto number = std::size_t(std::find_if(colours.begin(), colours.end(), same) - colours.begin());
    // Reached only if the table is full and the colour isn't in it.
    if (number == MOST_COLOURS)
        return Opaque;
    if (number == colours.size())
        colours.push_back({first[0], first[1], first[2], first[3]});
    return std::uint8_t(FirstColour + number);
}

bool Patches::knows(Area uv) const {
    const Area all{{0, 0}, {1, 1}};
    return !kinds.empty() && kinds.size() >= std::size_t(columns * patchesIn(height)) && all.holds(uv.low) && all.holds(uv.high);
}
Patches::Look Patches::of(Area uv) const {
    if (!knows(uv))
        return {};
    // One pixel more on either side, kept inside the texture. With a width of 64, 0.25 to 0.5
    // covers pixels 15 to 33, thus patches 3 to 8.
    const auto patch = [](float part, int size, int beside) { return clamp(int(part * float(size)) + beside, 0, size - 1) / SIDE; };
    const int left = patch(uv.low.x, width, -1), right = patch(uv.high.x, width, 1);
    const int top = patch(uv.low.y, height, -1), bottom = patch(uv.high.y, height, 1);
    const std::uint8_t first = kinds[std::size_t(top * columns + left)];
    bool even = first >= FirstColour;
    for (int row = top; row <= bottom; ++row) {
        const std::uint8_t *from = &kinds[std::size_t(row * columns + left)], *end = from + (right - left + 1);
        // Relies on the order of Kind: Clear and SeeThrough come before all opaque kinds.
        if (std::any_of(from, end, [](std::uint8_t kind) { return kind <= SeeThrough; }))
            return {};
        even = even && std::count(from, end, first) == end - from;
    }
    // The pointer leads into `colours`, so a later add() may make it invalid.
    return {true, even ? &colours[first - FirstColour] : nullptr};
}
// Works in units of patches. Areas less than four patches wide or high are too coarse to judge and
// give false.
bool Patches::round(Area uv) const {
    const Vec2 size{float(width) / SIDE, float(height) / SIDE}, middle{uv.centre().x * size.x, uv.centre().y * size.y};
    const Vec2 half{uv.size().x * size.x / 2, uv.size().y * size.y / 2};
    if (!knows(uv) || half.x < 2 || half.y < 2)
        return false;
    // Rounded inwards: only patches wholly inside the area are looked at, as those on its border
    // also hold pixels of neighbours.
    const int left = int(std::ceil(middle.x - half.x)), right = int(middle.x + half.x), bottom = int(middle.y + half.y);
    for (int row = int(std::ceil(middle.y - half.y)); row < bottom; ++row)
        for (int column = left; column < right; ++column) {
            // The corner of the patch that is nearest to the middle
            const float x = clamp(middle.x, float(column), float(column + 1)) - middle.x, y = clamp(middle.y, float(row), float(row + 1)) - middle.y;
            // If even the nearest point lies outside the ellipse, the whole patch does, and then
            // it must be clear.
            if (x * x / (half.x * half.x) + y * y / (half.y * half.y) > 1 && kinds[std::size_t(row * columns + column)] != Clear)
                return false;
        }
    return true;
}
