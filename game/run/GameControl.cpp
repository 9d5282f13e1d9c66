#include "game/run/GameControl.h"
#include "engine/scene/Description.h"

Ref<GameControl> GameControl::self;
void GameControl::describe(Description<GameControl>& d) { CHILDREN(d, enemys, items); }
