/*
 * Wakes the stump at the first entry and moves the catch to its target within about 0.2 seconds.
 */
#include "game/track/machines/StubTrigger.h"
#include "engine/scene/Description.h"
#include "game/track/machines/StubControl.h"

static constexpr float SNAP_PER_SECOND = 5;

void StubTrigger::enabled() {
    node().setLocalPosition({});
    actived = false;
    progress = 0;
}
void StubTrigger::volumeEntered(Volume&) {
    // Later entries must not reach the stump, since its Active() would restart the swing.
    if (actived)
        return;
    actived = true;
    stubController->Active();
}
void StubTrigger::work(float dt) {
    if (!actived || progress >= 1)
        return;
    progress = min(progress + SNAP_PER_SECOND * dt, 1.0f);
    // Mixes from the present place, not the first one, so it closes in faster than `progress`
    // tells: after 0.1 and 0.2, 0.72 of the way is left.
    node().moveTo(mix(node().localPosition(), targetPos, progress));
}
void StubTrigger::describe(Description<StubTrigger>& d) { FIELDS(d, stubController, targetPos); }
