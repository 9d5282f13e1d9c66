#include "game/run/PlayerMoves.h"
#include "engine/scene/Description.h"

void PlayerMoves::describe(Description<PlayerMoves>& d) { d.plain(); }
