#include "game/core/StrayTaps.h"
#include "engine/widgets/Fingers.h"

static constexpr float UNSEEN = 0.4f, SURPRISE = 0.8f;  // seconds until the player can have seen it, and until he has noticed it

void StrayTaps::ignoreHere() {
    if (Fingers::present())
        Fingers::current().rest();
}
void StrayTaps::ignoreUntilSeen(const Node& newcomer) {
    if (Fingers::present())
        Fingers::current().rest(newcomer, UNSEEN);
}
void StrayTaps::ignoreOn(const Node& newcomer) {
    if (Fingers::present())
        Fingers::current().rest(newcomer, SURPRISE);
}
