#include "game/runner/fight/RoadEnemy.h"
#include "engine/scene/Description.h"

void RoadEnemy::describe(Description<RoadEnemy>& d) { d.plain(); }
