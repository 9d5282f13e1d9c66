#pragma once
#include "engine/base/Vec.h"

// The shape of the window and where the game's canvas of 720 × 1280 lies in it. Pixels count from
// the bottom left. A taller window shows more sky and ground, a wider one bars: nothing is stretched.
class Screen {
public:
    static constexpr float WIDTH = 720, HEIGHT = 1280;             // of the canvas
    struct Area { int x = 0, y = 0, width = 0, height = 0; };

    explicit Screen(int width = 720, int height = 1280);
    ~Screen();
    Screen(const Screen&) = delete;
    static Screen& current();

    void resize(int width, int height);
    int width() const { return wide; }
    int height() const { return high; }
    Area picture() const { return seen; }              // all but the bars
    Area canvas() const { return inner; }              // in which the whole canvas lies
    float pixelsPerUnit() const { return float(inner.width) / WIDTH; }

    Vec2 toCanvas(Vec2 pixel) const;                   // from the middle of the canvas
    Vec2 toPixel(Vec2 canvasPoint) const;
private:
    int wide, high;
    Area seen, inner;
};
