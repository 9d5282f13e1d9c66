#include "game/core/StrayTaps.h"
#include "engine/widgets/Fingers.h"

static constexpr float SURPRISE = 0.8f;  // seconds until the player has noticed it

void StrayTaps::ignoreHere() {
    if (Fingers::present())
        Fingers::current().rest();
}
void StrayTaps::ignoreOn(const Node& newcomer) {
    if (Fingers::present())
        Fingers::current().rest(newcomer, SURPRISE);
}
