#include "engine/draw/Screen.h"
#include <cmath>

static constexpr float WIDEST = Screen::WIDTH / Screen::HEIGHT;  // of a picture: beyond it the road's sides would show where nothing stands
static constexpr float TALLEST = 0.4f;

Screen::Screen(int width, int height) { resize(width, height); }
void Screen::resize(int width, int height) {
    wide = max(width, 1);
    high = max(height, 1);
    const Vec2 window{float(wide), float(high)};
    const Vec2 size{std::round(min(window.x, max(window.y * WIDEST, 1.0f))), std::round(min(window.y, max(window.x / TALLEST, 1.0f)))};
    seen.low = {std::floor((window.x - size.x) / 2), std::floor((window.y - size.y) / 2)};
    seen.high = seen.low + size;
    scale = min(size.x / WIDTH, size.y / HEIGHT);
}
Area Screen::visible() const { return {toCanvas(seen.low), toCanvas(seen.high)}; }
Vec2 Screen::toCanvas(Vec2 pixel) const { return (pixel - seen.centre()) * (1 / scale); }
Vec2 Screen::toPixel(Vec2 unit) const { return unit * scale + seen.centre(); }
