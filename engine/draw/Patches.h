#pragma once
#include "engine/base/Area.h"
#include <array>
#include <cstdint>
#include <vector>

// A summary of a texture that outlives its pixels in memory: for each 4 x 4 patch, whether it is opaque, and its colour if
// it has only one. The painter uses it to skip hidden and flat areas.
class Patches {
public:
    using Pixel = std::array<std::uint8_t, 4>;
    static constexpr int SIDE = 4;  // pixels
    Patches() = default;            // all may show through
    // Until add() has got the pixels of all rows, everything may show through. A call may end between two patches only.
    Patches(int width, int height);
    void add(const std::uint8_t* rgba, int rows);

    struct Look {
        bool opaque = false;
        const Pixel* colour = nullptr;  // of an opaque part that has only one
    };
    Look of(Area uv) const;     // with the pixels beside it that smoothing draws in
    bool round(Area uv) const;  // nothing shows outside the ellipse that fits into it

private:
    enum Kind : std::uint8_t { Clear, SeeThrough, Opaque, FirstColour };
    bool knows(Area uv) const;
    std::uint8_t kindOf(const std::uint8_t* rgba, int column, int rows);
    int width = 0, height = 0, columns = 0;
    std::vector<std::uint8_t> kinds;  // row by row from the top
    std::vector<Pixel> colours;
};
