#include "engine/widgets/Afterimages.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Stage.h"
#include <algorithm>

static constexpr std::size_t AT_HAND = 2;              // what a dialog needs: itself and its shade

Afterimages::~Afterimages() {
    for (const Image& image : shown) delete image.picture;
    for (const Picture* picture : spare) delete picture;
}

void Afterimages::addSpare(const Screen& screen) {
    spare.push_back(new Picture(screen.width(), screen.height(), Picture::RGBA, {}, Picture::Plain));
    spare.back()->beginDrawing();
    spare.back()->endDrawing();
}
void Afterimages::begin(const Screen& screen, const Leaving& leaving) {
    if (!spare.empty() && (spare.back()->width() != screen.width() || spare.back()->height() != screen.height())) {
        for (const Picture* picture : spare) delete picture;
        spare.clear();
    }
    if (spare.empty()) addSpare(screen);
    open = spare.back();
    spare.pop_back();
    const auto place = std::find_if(shown.begin(), shown.end(), [&](const Image& other) { return other.z < leaving.z; });
    shown.insert(place, {leaving, open, Stage::current().interfaceTime});
    open->beginDrawing();
}
void Afterimages::end() { open->endDrawing(); }

void Afterimages::drawBehind(float z, Painter& painter, Area visible) {
    const double now = Stage::current().interfaceTime;
    for (; waitBehind(z); ++next) {
        const Image& image = shown[next];
        const float part = min(float(now - image.began) / image.seconds, 1.0f), size = mix(1, image.scale, part);
        const Area pixels = Screen::current().picture();
        const Vec2 whole{float(image.picture->width()), float(image.picture->height())};
        const Vec2 low{pixels.low.x / whole.x, pixels.low.y / whole.y}, high{pixels.high.x / whole.x, pixels.high.y / whole.y};
        const Vec2 a = image.centre + (visible.low - image.centre) * size, b = image.centre + (visible.high - image.centre) * size;
        painter.quad(*image.picture, {a, {b.x, a.y}, b, {a.x, b.y}}, {low, {high.x, low.y}, high, {low.x, high.y}}, Colour{1, 1, 1, 1 - part});
    }
}
void Afterimages::endFrame(const Screen& screen) {
    next = 0;
    if (spare.size() + shown.size() < AT_HAND) addSpare(screen);           // while the game loads, and not when a panel closes
    const double now = Stage::current().interfaceTime;
    std::erase_if(shown, [&](const Image& image) {
        const bool over = now - image.began >= image.seconds;
        if (over) spare.push_back(image.picture);
        return over;
    });
}
