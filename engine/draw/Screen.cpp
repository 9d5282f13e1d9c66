#include "engine/draw/Screen.h"
#include "engine/base/Fault.h"

static constexpr float WIDEST = Screen::WIDTH / Screen::HEIGHT;    // beyond it the road's sides would show where nothing stands
static constexpr float TALLEST = 0.4f;
static Screen* now = nullptr;

Screen::Screen(int width, int height) {
    resize(width, height);
    now = this;
}
Screen::~Screen() { if (now == this) now = nullptr; }
Screen& Screen::current() {
    require(now, "a screen");
    return *now;
}
void Screen::resize(int width, int height) {
    wide = max(width, 1);
    high = max(height, 1);
    seen = {0, 0, min(wide, max(1, int(float(high) * WIDEST + 0.5f))), min(high, max(1, int(float(wide) / TALLEST + 0.5f)))};
    seen.x = (wide - seen.width) / 2;
    seen.y = (high - seen.height) / 2;
    inner = seen;
    inner.height = min(seen.height, max(1, int(float(seen.width) * HEIGHT / WIDTH + 0.5f)));
    inner.y = (high - inner.height) / 2;
}
Vec2 Screen::toCanvas(Vec2 pixel) const {
    return {((pixel.x - float(inner.x)) / float(inner.width) - 0.5f) * WIDTH, ((pixel.y - float(inner.y)) / float(inner.height) - 0.5f) * HEIGHT};
}
Vec2 Screen::toPixel(Vec2 point) const {
    return {(point.x / WIDTH + 0.5f) * float(inner.width) + float(inner.x), (point.y / HEIGHT + 0.5f) * float(inner.height) + float(inner.y)};
}
