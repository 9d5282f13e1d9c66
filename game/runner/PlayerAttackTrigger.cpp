#include "game/runner/PlayerAttackTrigger.h"
#include "engine/scene/Description.h"

void PlayerAttackTrigger::describe(Description<PlayerAttackTrigger>& d) { d.plain(); }
