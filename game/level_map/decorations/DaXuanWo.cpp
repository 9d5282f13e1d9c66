/*
 * Drives the opacity of one widget through two chained routines, with strength as their shared
 * state. ShowTween starts them, and the end of the second destroys the node.
 */
#include "game/level_map/decorations/DaXuanWo.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Widget.h"

static constexpr float STEP = 0.05f, STAYS = 0.3f;  // seconds

void DaXuanWo::show(float amount) { xuanzhuan->alpha = strength = clamp(amount, 0.0f, 1.0f); }
void DaXuanWo::ShowTween() { run(showIn()); }

// Hiding ends its routine, and it would hang there for good.
void DaXuanWo::disabled() { DestroySelf(); }
Routine DaXuanWo::showIn() {
    while (strength < 1) {
        // With constTime 1 each step adds 0.05, about 20 steps in a second; the max keeps a time
        // of 0 from dividing by zero and fills it in one step.
        show(strength + STEP / max(constTime, STEP));
        AWAIT(seconds(STEP));
    }
    callBack(isFirstIn);
    AWAIT(seconds(STAYS));
    AWAIT(showOut());
}
Routine DaXuanWo::showOut() {
    while (strength > 0) {
        show(strength - STEP / max(2 * constTime, STEP));
        AWAIT(seconds(STEP));
    }
    DestroySelf();
}

void DaXuanWo::describe(Description<DaXuanWo>& d) {
    FIELDS(d, constTime);
    d.child("luoxuan02", &DaXuanWo::xuanzhuan);
    MESSAGES(d, ShowTween);
}
