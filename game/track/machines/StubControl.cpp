/*
 * Swings the stump by an angle that grows steadily and is folded back into 0 to 180.
 */
#include "game/track/machines/StubControl.h"
#include "engine/scene/Description.h"
#include "game/basics/PingPong.h"

static constexpr float DEGREES_PER_SECOND = 100, WIDEST = 180;

void StubControl::enabled() {
    actived = false;
    node().setLocalTurn({});
}
void StubControl::Active() {
    actived = true;
    // A further Active() starts the swing again from upright.
    swung = 0;
}
void StubControl::work(float dt) {
    if (!actived)
        return;
    swung += DEGREES_PER_SECOND * dt;
    // After 2.7 seconds `swung` is 270, which folds to 90, so the stump is on its way back at -90
    // degrees.
    node().turnTo(Turn::about({1, 0, 0}, -pingPong(swung, WIDEST)));
}
void StubControl::describe(Description<StubControl>& d) { MESSAGES(d, Active); }
