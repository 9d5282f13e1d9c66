#include "game/core/StrayTaps.h"
#include "engine/widgets/Fingers.h"

static constexpr float DOUBLE_TAP = 0.5f;  // seconds. With more, a player can't choose at once what he has just bought
static constexpr float HERE = 80;          // units around the first tap
static constexpr float SURPRISE = 0.8f;    // seconds until he has noticed the offer

void StrayTaps::ignoreHere() {
    if (Fingers::present())
        Fingers::current().rest(DOUBLE_TAP, HERE);
}
void StrayTaps::ignoreAll() {
    if (Fingers::present())
        Fingers::current().rest(SURPRISE);
}
