#include "game/run/GameSuccessTrigger.h"
#include "engine/scene/Description.h"
#include "game/runner/Player.h"

void GameSuccessTrigger::volumeEntered(Volume&) { hero().SetGameSuccess(); }
void GameSuccessTrigger::describe(Description<GameSuccessTrigger>& d) { d.plain(); }
