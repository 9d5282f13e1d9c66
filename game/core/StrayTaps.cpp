#include "game/core/StrayTaps.h"
#include "engine/widgets/Fingers.h"

// Seconds
static constexpr float EXPECTED = 0.2f;  // until the player can have seen what he was waiting for
static constexpr float UNSEEN = 0.4f;    // and what he wasn't waiting for
static constexpr float SURPRISE = 0.8f;  // until he has noticed what it costs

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
void StrayTaps::ignoreImpatient(const Node& awaited, bool costs) {
    if (Fingers::present())
        Fingers::current().rest(awaited, Fingers::current().isWaiting() ? EXPECTED : costs ? SURPRISE : UNSEEN);
}
