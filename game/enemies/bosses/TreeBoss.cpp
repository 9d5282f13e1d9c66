#include "game/enemies/bosses/TreeBoss.h"
#include "engine/scene/Description.h"

void TreeBoss::ClearEnemy() {}
void TreeBoss::describe(Description<TreeBoss>& d) { d.plain(); }
