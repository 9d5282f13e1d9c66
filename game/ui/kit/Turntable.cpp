#include "game/ui/kit/Turntable.h"
#include "engine/scene/Description.h"
#include <cmath>

static constexpr float DEGREES_PER_UNIT = 0.7f;
static constexpr float FLICK = 30;                     // speed, for each degree of the last movement
static constexpr float FRICTION = 5, RETURN_RATE = 4;  // shares lost in a second
static constexpr float RETURNS_AFTER = 2.5f;           // seconds

void Turntable::reset() {
    speed = 0;
    held = false;
    turnBy(-angle);
}

void Turntable::turnBy(float degrees) {
    angle = std::remainder(angle + degrees, 360.f);
    figure->turnTo(Turn::degrees({0, angle, 0}));
}

void Turntable::OnPress(bool down) {
    held = down;
    idle = 0;
}

void Turntable::OnDrag(Vec2 by) {
    const float degrees = -by.x * DEGREES_PER_UNIT;
    speed = degrees * FLICK;
    turnBy(degrees);
}

void Turntable::interfaceStep(float dt) {
    speed -= speed * FRICTION * dt;
    if (held || angle == 0)
        return;
    idle += dt;
    turnBy(idle < RETURNS_AFTER ? speed * dt : -angle * RETURN_RATE * dt);
}

void Turntable::describe(Description<Turntable>& d) {
    FIELDS(d, figure);
    MESSAGES(d, OnPress, OnDrag);
}
