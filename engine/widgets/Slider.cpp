/*
 * Turns touches along the longer side into a value from 0 to 1. press() and drag() update `finger`
 * and pass it to setValue(), which clamps it, moves bar and knob through show() and then calls the
 * handlers.
 */
#include "engine/widgets/Slider.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Canvas.h"
#include "engine/widgets/Fingers.h"
#include "engine/widgets/ProgressBar.h"

static bool upright(Vec2 size) { return size.y > size.x; }

void Slider::setValue(float value) {
    value = value > 0 ? min(value, 1.0f) : 0;  // not a number: 0
    // An unchanged value calls no handler, so one that sets the same value again doesn't recurse.
    if (value == now)
        return;
    now = value;
    show();
    changed.call(*this);
}
void Slider::show() {
    if (Ref<ProgressBar> bar = node().component<ProgressBar>())
        bar->setValue(now);
    if (!knob)
        return;
    const Area way = touched();
    const Vec3 at = knob->localPosition();
    knob->setLocalPosition(upright(way.size()) ? Vec3{at.x, mix(way.low.y, way.high.y, now), at.z}
                                               : Vec3{mix(way.low.x, way.high.x, now), at.y, at.z});
}
void Slider::press(bool down) {
    if (!down)
        return;
    const Vec3 at = node().placement().toLocal(Canvas::current().toWorld(Fingers::current().lastPoint()));
    const Area way = touched();
    finger = upright(way.size()) ? (at.y - way.low.y) / way.size().y : (at.x - way.low.x) / way.size().x;
    setValue(finger);
}
void Slider::drag(Vec2 by) {
    const Vec2 way = touched().size();
    // Not clamped: from 1.2, dragging back by 0.1 gives 1.1 and the value stays 1.
    finger += upright(way) ? by.y / way.y : by.x / way.x;
    setValue(finger);
}
void Slider::describe(Description<Slider>& d) {
    d.field("value", &Slider::now);
    FIELDS(d, knob, changed);
}
