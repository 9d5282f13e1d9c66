#include "engine/widgets/Afterimages.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Pictures.h"
#include "engine/draw/Screen.h"
#include "engine/scene/Stage.h"
#include <algorithm>
#include <utility>

Afterimages::~Afterimages() {
    for (const Image& image : shown)
        delete image.picture;
    delete spare;
}

void Afterimages::begin(const Screen& screen, const Leaving& leaving) {
    if (spare && (spare->width() != screen.width() || spare->height() != screen.height()))
        delete std::exchange(spare, nullptr);
    open = spare ? std::exchange(spare, nullptr) : Picture::target(screen.width(), screen.height());
    add(leaving, open, {});
    open->beginDrawing();
}
void Afterimages::end() { open->endDrawing(); }
void Afterimages::addShade(const Leaving& leaving, Colour colour) {
    if (!cuts)
        add(leaving, nullptr, colour);
}
void Afterimages::cutShades() {
    takeShades();
    cuts = true;
}
float Afterimages::takeShades() {
    float light = 1;  // that they let through
    std::erase_if(shown, [&](const Image& image) {
        if (!image.picture)
            light *= 1 - image.colour.a * (1 - image.part());
        return !image.picture;
    });
    return 1 - light;
}
float Afterimages::Image::part() const { return min(float(Stage::current().interfaceTime - began) / seconds, 1.0f); }
void Afterimages::add(const Leaving& leaving, Picture* picture, Colour colour) {
    const auto place = std::find_if(shown.begin(), shown.end(), [&](const Image& other) { return other.z < leaving.z; });
    shown.insert(place, {leaving, picture, colour, Stage::current().interfaceTime});
}

void Afterimages::drawBehind(float z, Painter& painter, Area visible) {
    for (; waitBehind(z); ++next) {
        const Image& image = shown[next];
        const float part = image.part(), size = mix(1, image.scale, part);
        const Area pixels = Screen::current().picture();
        const Picture& picture = image.picture ? *image.picture : Pictures::current().white();
        const Vec2 whole = image.picture ? Vec2{float(picture.width()), float(picture.height())} : pixels.high;
        const Vec2 low{pixels.low.x / whole.x, pixels.low.y / whole.y}, high{pixels.high.x / whole.x, pixels.high.y / whole.y};
        const Vec2 a = image.centre + (visible.low - image.centre) * size, b = image.centre + (visible.high - image.centre) * size;
        painter.quad(picture, {a, {b.x, a.y}, b, {a.x, b.y}}, {low, {high.x, low.y}, high, {low.x, high.y}},
                     image.colour * Colour{1, 1, 1, 1 - part});
    }
}
void Afterimages::releaseUnused() {
    delete std::exchange(spare, nullptr);
    sparing = shown.empty();
}
void Afterimages::endFrame() {
    next = 0;
    cuts = false;
    const double now = Stage::current().interfaceTime;
    std::erase_if(shown, [&](const Image& image) {
        const bool over = now - image.began >= image.seconds;
        if (over && image.picture) {
            if (spare || !sparing)
                Pictures::current().trimSoon();
            delete std::exchange(spare, image.picture);
        }
        return over;
    });
    if (!sparing && shown.empty())
        releaseUnused();
}
