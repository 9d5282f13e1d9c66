#include "game/core/StrayTaps.h"
#include "engine/widgets/Fingers.h"

// Seconds until the player can have seen it, if he knows where it will be; if he doesn't; and until he has noticed it
static constexpr float EXPECTED = 0.2f, UNSEEN = 0.4f, SURPRISE = 0.8f;

void StrayTaps::ignoreHere() {
    if (Fingers::present())
        Fingers::current().rest();
}
void StrayTaps::ignoreUntilSeen(const Node& newcomer) {
    if (Fingers::present())
        Fingers::current().rest(newcomer, UNSEEN);
}
void StrayTaps::ignoreHurry(const Node& awaited) {
    if (Fingers::present())
        Fingers::current().rest(awaited, Fingers::current().isWaiting() ? EXPECTED : UNSEEN);
}
void StrayTaps::ignoreOn(const Node& newcomer) {
    if (Fingers::present())
        Fingers::current().rest(newcomer, SURPRISE);
}
