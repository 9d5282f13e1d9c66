#include "game/run/PlayerLife.h"
#include "engine/scene/Description.h"

void PlayerLife::describe(Description<PlayerLife>& d) { d.plain(); }
