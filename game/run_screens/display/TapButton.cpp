#include "game/run_screens/display/TapButton.h"
#include "engine/scene/Description.h"
#include <cmath>

static constexpr float STILL_A_TAP = 28;  // canvas units; a finger that moves farther is a swipe

void TapButton::press(bool down) {
    Button::press(down);
    if (down)
        way = {};
}
void TapButton::click() {
    if (std::hypot(way.x, way.y) <= STILL_A_TAP)
        Button::click();
}

void TapButton::describe(Description<TapButton>& d) { d.plain(); }
