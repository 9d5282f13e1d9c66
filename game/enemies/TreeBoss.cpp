#include "game/enemies/TreeBoss.h"
#include "engine/scene/Description.h"

void TreeBoss::ClearEnemy() {}
void TreeBoss::describe(Description<TreeBoss>& d) { d.plain(); }
