#pragma once
#include "engine/base/Area.h"
#include "engine/base/Current.h"

// The shape of the window and where the game's canvas of 720 × 1280 units lies in it. Pixels count
// from the bottom left. A taller window shows more sky and ground, a wider one has bars at its sides:
// nothing is stretched.
class Screen : public Current<Screen> {
public:
    static constexpr float WIDTH = 720, HEIGHT = 1280;  // of the canvas

    explicit Screen(int width = 720, int height = 1280);

    void resize(int width, int height);
    int width() const { return wide; }
    int height() const { return high; }
    Area picture() const { return seen; }  // all but the bars, in whole pixels
    Area visible() const;                  // the same in units: at least the canvas
    float pixelsPerUnit() const { return scale; }

    Vec2 toCanvas(Vec2 pixel) const;  // from the middle of the canvas
    Vec2 toPixel(Vec2 unit) const;

private:
    int wide, high;
    float scale;
    Area seen;
};
