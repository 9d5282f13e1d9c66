#include "game/track/machines/FallStoneControl.h"
#include "engine/scene/Description.h"

void FallStoneControl::Active() {
    falls = true;
    time = 0;
}
void FallStoneControl::disabled() {
    falls = false;
    node().setLocalPosition(initLoc);
}
// Each step takes a greater share of the way that is left: most of it lies behind it after a third of a second.
void FallStoneControl::work(float dt) {
    if (!falls)
        return;
    time += dt;
    falls = time < 1;
    node().moveTo(node().localPosition() * (1 - min(time, 1.0f)));
}
void FallStoneControl::describe(Description<FallStoneControl>& d) { MESSAGES(d, Active); }
