#include "engine/widgets/ScrollBar.h"
#include "engine/scene/Description.h"
#include "engine/widgets/ScrollView.h"

static constexpr float SHORTEST = 40;  // units: a knob that can still be grabbed

static bool upright(Vec2 size) { return size.y > size.x; }

void ScrollBar::animationStep(float) {
    if (!view)
        return;
    const Area way = touched();
    const bool down = upright(way.size());
    part = down ? view->part().y : view->part().x;
    knob->node().setActive(part < 1);
    const float length = down ? way.size().y : way.size().x, own = clamp(length * part, min(SHORTEST, length), length);
    const float from = clamp(down ? view->progress().y : view->progress().x, 0.0f, 1.0f) * (length - own) + own / 2;
    const Vec3 at = knob->node().localPosition();
    (down ? knob->size.y : knob->size.x) = own;
    knob->node().setLocalPosition(down ? Vec3{at.x, way.high.y - from, at.z} : Vec3{way.low.x + from, at.y, at.z});
}
void ScrollBar::drag(Vec2 by) {
    if (!view || part >= 1)
        return;
    const Vec2 free = touched().size() * (1 - part);
    const Vec2 way = upright(touched().size()) ? Vec2{0, -by.y / free.y} : Vec2{by.x / free.x, 0}, before = view->progress();
    view->setProgress({clamp(before.x + way.x, 0.0f, 1.0f), clamp(before.y + way.y, 0.0f, 1.0f)});
}
void ScrollBar::describe(Description<ScrollBar>& d) {
    FIELDS(d, view);
    CHILDREN(d, knob);
}
