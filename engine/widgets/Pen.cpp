#include "engine/widgets/Pen.h"
#include "engine/draw/Painter.h"
#include "engine/scene/Node.h"
#include "engine/widgets/Canvas.h"

void Pen::standOn(const Node& node, const Placement& canvas) {
    const Placement& place = node.placement();
    const Vec3 at = place.at - canvas.at;
    origin = Vec2{at.x, at.y} * Canvas::UNITS_IN_WORLD;
    right = Vec2{place.x.x, place.x.y} * Canvas::UNITS_IN_WORLD;
    up = Vec2{place.y.x, place.y.y} * Canvas::UNITS_IN_WORLD;
}
void Pen::picture(const Picture& picture, Area place, Area uv, Colour colour) {
    const Vec2 corner[4] = {place.low, {place.high.x, place.low.y}, place.high, {place.low.x, place.high.y}};
    const Vec2 from[4] = {{uv.low.x, uv.high.y}, uv.high, {uv.high.x, uv.low.y}, uv.low};
    quad(picture, corner, from, colour);
}
void Pen::quad(const Picture& picture, const Vec2 (&corner)[4], const Vec2 (&uv)[4], Colour colour) {
    painter.quad(picture, {onCanvas(corner[0]), onCanvas(corner[1]), onCanvas(corner[2]), onCanvas(corner[3])}, uv, colour * fade);
}
