/*
 * Draws a picture of an atlas as a single rectangle, as nine parts if it has borders, or as a
 * triangle fan for a partly filled clock. draw() chooses between them, after cutout() has found
 * the picture and seenArea() its place. The found cutout is kept until the name or the version of
 * the atlases changes, so it should be reached through cutout() and not through `found`.
 */
#include "engine/widgets/Sprite.h"
#include "engine/draw/Picture.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Atlases.h"
#include "engine/widgets/Pen.h"
#include <cmath>
#include <numbers>

void Sprite::setPicture(std::string_view picture, std::string_view atlas) {
    if (name == picture && from == atlas)
        return;
    name = picture;
    from = atlas;
    // Makes cutout() search again, provided that the version of the atlases isn't 0.
    version = 0;
}
const Cutout* Sprite::cutout() const {
    if (name.empty())
        return nullptr;
    Atlases& atlases = Atlases::current();
    if (version != atlases.version) {
        found = &atlases.get(name, from);
        version = atlases.version;
    }
    return found;
}
void Sprite::takePictureSize() {
    if (const Cutout* cutout = this->cutout())
        size = cutout->size;
}
Vec2 Sprite::room() const {
    const Cutout* cutout = size.x > 0 && size.y > 0 ? nullptr : this->cutout();
    return cutout ? shapedSize(size, cutout->size, cutout->borders.left + cutout->borders.top > 0) : size;
}

// The bounds of the whole picture, in the units of its node.
Area Sprite::seenArea() const {
    const Area all = area();
    // draw() has made sure that there is a cutout before this is called.
    const Vec2 own = cutout()->size, room = all.size();
    if (!keepShape || own.x <= 0 || own.y <= 0)
        return all;
    // The smaller factor fits both ways: a 100 x 50 picture in 200 x 200 gets min(2, 4) = 2 and
    // becomes 200 x 100, centred.
    return Area::around(all.centre(), own * min(room.x / own.x, room.y / own.y));
}
void Sprite::draw(Pen& pen) {
    const Cutout* cutout = this->cutout();
    const float part = clamp(fill, 0.0f, 1.0f);
    if (!cutout || part <= 0)
        return;
    const Cutout::Borders& borders = cutout->borders;
    const Area place = seenArea();
    // The comparison needs both clock directions to stay last in the enum. A full clock is drawn
    // by the other branches, so it keeps its borders.
    if (way >= Fill::Clockwise && part < 1)
        drawClock(pen, *cutout, place);
    else if (borders.left + borders.right + borders.top + borders.bottom > 0)
        drawNine(pen, *cutout, place);
    else
        drawCut(pen, *cutout, place);
}

// The part of `whole` that is filled.
static Area filled(Area whole, float part, Sprite::Fill way) {
    // The side opposite to the growth stays put: with Right, a quarter of a width of 100 takes 75
    // off the right edge. Clock directions return the whole area.
    const Vec2 off = whole.size() * (1 - part);
    if (way == Sprite::Fill::Right)
        whole.high.x -= off.x;
    if (way == Sprite::Fill::Left)
        whole.low.x += off.x;
    if (way == Sprite::Fill::Up)
        whole.high.y -= off.y;
    if (way == Sprite::Fill::Down)
        whole.low.y += off.y;
    return whole;
}
static void mirror(Area& uv) { uv = {{uv.high.x, uv.low.y}, {uv.low.x, uv.high.y}}; }

void Sprite::drawCut(Pen& pen, const Cutout& cutout, Area place) const {
    const Area shown = filled(place, clamp(fill, 0.0f, 1.0f), way);
    const Vec2 all = place.size(), uvSize = cutout.uv.size();
    if (all.x <= 0 || all.y <= 0)
        return;
    // A mirrored sprite is cut at the same place as any other.
    float left = (shown.low.x - place.low.x) / all.x, right = (shown.high.x - place.low.x) / all.x;
    // Reads the texture backwards from its right edge: a quarter filled to the right turns 0 to
    // 0.25 into 1 to 0.75.
    if (mirrored)
        left = 1 - left, right = 1 - right;
    // Texture coordinates run downwards and the node's y upwards, so the top is measured from
    // high.y.
    const float top = (place.high.y - shown.high.y) / all.y, bottom = (place.high.y - shown.low.y) / all.y;
    pen.picture(*cutout.page, shown,
                {cutout.uv.low + Vec2{left * uvSize.x, top * uvSize.y}, cutout.uv.low + Vec2{right * uvSize.x, bottom * uvSize.y}}, colour);
}

// The four edges of the columns (or rows) of a sprite with borders. Borders that don't fit are scaled down.
static void lines(float (&at)[4], float low, float high, float first, float last) {
    // Two borders of 30 in a room of 40 get k = 2/3, so each takes 20 and nothing is left for the
    // middle.
    const float room = high - low, needed = first + last, k = needed > room ? room / needed : 1;
    at[0] = low;
    at[1] = low + first * k;
    at[2] = high - last * k;
    at[3] = high;
}
// The texture range of column (or row) i. The middle one starts in the middle of its first pixel: filtering would
// otherwise blend in the border when it is stretched a lot.
static Vec2 part(const float (&at)[4], int i, float pixel) {
    // `room` is negative for a mirrored sprite; copysign keeps both insets pointing inwards.
    const float room = at[2] - at[1], inside = min(pixel, std::fabs(room)) / 2;
    return i == 1 ? Vec2{at[1] + std::copysign(inside, room), at[2] - std::copysign(inside, room)} : Vec2{at[i], at[i + 1]};
}
void Sprite::drawNine(Pen& pen, const Cutout& cutout, Area place) const {
    const Area shown = filled(place, clamp(fill, 0.0f, 1.0f), way);
    Cutout::Borders b = cutout.borders;
    Area uv = cutout.uv;
    const Vec2 unit{uv.size().x / cutout.size.x, uv.size().y / cutout.size.y};
    float x[4], y[4], u[4], v[4];
    lines(u, uv.low.x, uv.high.x, b.left * unit.x, b.right * unit.x);
    lines(v, uv.low.y, uv.high.y, b.top * unit.y, b.bottom * unit.y);
    // Must follow the calculation of u, which needs the borders as they are in the texture.
    // Afterwards column 0 shows the right border, at that border's width.
    if (mirrored) {
        std::swap(b.left, b.right);
        std::swap(u[0], u[3]);
        std::swap(u[1], u[2]);
    }
    lines(x, shown.low.x, shown.high.x, b.left, b.right);
    // Negated so that rows count from the top as in the texture; the call of pen.picture() negates
    // them back.
    lines(y, -shown.high.y, -shown.low.y, b.top, b.bottom);
    const Vec2 pixel{1 / float(cutout.page->width()), 1 / float(cutout.page->height())};
    for (int row = 0; row < 3; ++row)
        for (int column = 0; column < 3; ++column)
            if (x[column + 1] > x[column] && y[row + 1] > y[row]) {
                const Vec2 across = part(u, column, pixel.x), down = part(v, row, pixel.y);
                pen.picture(*cutout.page, {{x[column], -y[row + 1]}, {x[column + 1], -y[row]}}, {{across.x, down.x}, {across.y, down.y}}, colour);
            }
}

// A triangle fan around the centre, which starts at the top and follows the edge of the sprite.
void Sprite::drawClock(Pen& pen, const Cutout& cutout, Area place) const {
    const float end = clamp(fill, 0.0f, 1.0f) * 8;  // in eighths of a turn: corners are at 1, 3, 5 and 7
    const float turn = way == Fill::Clockwise ? 1.0f : -1.0f;
    Area uv = cutout.uv;
    if (mirrored)
        mirror(uv);
    // Stretches a point of the unit circle until its larger coordinate is 1: 0 gives the middle of
    // the top edge, 1 the corner (1, 1).
    const auto rim = [](float eighths) {  // from -1 to 1 both ways
        const float angle = eighths * std::numbers::pi_v<float> / 4, x = std::sin(angle), y = std::cos(angle);
        return Vec2{x, y} * (1 / max(std::fabs(x), std::fabs(y)));
    };
    const auto at = [&](Vec2 p) { return place.centre() + Vec2{p.x * place.size().x, p.y * place.size().y} * 0.5f; };
    const auto from = [&](Vec2 p) { return uv.centre() + Vec2{p.x * uv.size().x, -p.y * uv.size().y} * 0.5f; };
    // Stops at each corner, so that the straight edges are followed exactly. Half full means end =
    // 4 and the triangles 0 to 1, 1 to 3 and 3 to 4.
    for (float first = 0; first < end; first = first < 1 ? 1 : first + 2) {
        Vec2 a = rim(first), b = rim(min(first < 1 ? 1 : first + 2, end));
        a.x *= turn;
        b.x *= turn;
        // The last corner is given twice, which makes a triangle of the quad.
        pen.quad(*cutout.page, {at({}), at(a), at(b), at(b)}, {from({}), from(a), from(b), from(b)}, colour);
    }
}

void Sprite::describe(Description<Sprite>& d) {
    d.field("picture", &Sprite::name);
    d.field("atlas", &Sprite::from);
    FIELDS(d, fill, way, mirrored, keepShape);
}
