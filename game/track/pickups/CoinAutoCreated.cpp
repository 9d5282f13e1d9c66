#include "game/track/pickups/CoinAutoCreated.h"
#include "engine/scene/Description.h"

void CoinAutoCreated::OnCreate() { lay(-1); }
void CoinAutoCreated::describe(Description<CoinAutoCreated>& d) { MESSAGES(d, OnCreate); }
