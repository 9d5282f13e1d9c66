/*
 * Sums the finger's moves from the press on, and lets a click through only if it ended within
 * SLIDING_TAP of where it began.
 */
#include "game/run_screens/display/TapButton.h"
#include "engine/scene/Description.h"
#include <cmath>

void TapButton::press(bool down) {
    Button::press(down);
    if (down)
        way = {};
}
void TapButton::click() {
    if (std::hypot(way.x, way.y) <= SLIDING_TAP)
        Button::click();
}

void TapButton::describe(Description<TapButton>& d) { d.plain(); }
