/*
 * Describes three fields under their own names; Create and Reset have empty bodies.
 */
#include "game/track/CoinCreated.h"
#include "engine/scene/Description.h"

void CoinCreated::Create() {}
void CoinCreated::Reset() {}
void CoinCreated::describe(Description<CoinCreated>& d) {
    d.field("coinCount", &CoinCreated::coinCount).field("isFruit", &CoinCreated::isFruit).field("closeFruit", &CoinCreated::closeFruit);
}
