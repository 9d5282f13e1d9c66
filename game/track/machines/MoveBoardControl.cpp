/*
 * Slides the board by a progress from 0 to 1, which Active() resets and work() raises. The
 * position is mixed afresh from both end nodes in each step, so no error adds up.
 */
#include "game/track/machines/MoveBoardControl.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"

static constexpr float SLIDE_PER_SECOND = 0.3f;

void MoveBoardControl::enabled() {
    active = false;
    node().setLocalPosition(start->localPosition());
}
void MoveBoardControl::Active() {
    active = true;
    progress = 0;
}
void MoveBoardControl::work(float dt) {
    if (!active || progress >= 1)
        return;
    // At scale 0.5 a step of 0.01 counts as 0.02 and adds 0.006. The whole slide takes about 3.3
    // seconds.
    progress = min(progress + SLIDE_PER_SECOND * dt / Stage::current().timeScale,
                   1.0f);  // real time: slow motion doesn't slow it. At scale 0 there is no step
    node().moveTo(mix(start->localPosition(), end->localPosition(), progress));
}
void MoveBoardControl::describe(Description<MoveBoardControl>& d) {
    FIELDS(d, start, end);
    MESSAGES(d, Active);
}
