#include "game/core/StrayTaps.h"
#include "engine/widgets/Fingers.h"

static constexpr float SURPRISE = 0.8f;  // seconds until the player has noticed the offer

void StrayTaps::ignoreHere() {
    if (Fingers::present())
        Fingers::current().rest(Fingers::DOUBLE_TAP, Fingers::SAME_PLACE);
}
void StrayTaps::ignoreAll() {
    if (Fingers::present())
        Fingers::current().rest(SURPRISE);
}
