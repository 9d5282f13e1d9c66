/*
 * Draws its area as a single quad on a white picture, with the pen's fade applied to both colours.
 */
#include "engine/widgets/Gradient.h"
#include "engine/draw/Painter.h"
#include "engine/draw/Pictures.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Pen.h"

void Gradient::draw(Pen& pen) {
    const auto [low, high] = area();
    const Vec2 corners[4] = {pen.onCanvas(low), pen.onCanvas({high.x, low.y}), pen.onCanvas(high), pen.onCanvas({low.x, high.y})};
    const Colour top = colour * pen.fade, bottom = endColour * pen.fade;
    // Colours follow the corners, which start at the lower left, so the bottom colour comes first.
    pen.painter.quad(Pictures::current().white(), corners, {{0, 1}, {1, 1}, {1, 0}, {0, 0}}, {bottom, bottom, top, top});
}
void Gradient::describe(Description<Gradient>& d) { FIELDS(d, endColour); }
