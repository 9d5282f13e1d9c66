#include "game/enemies/EnemySquare.h"
#include "engine/scene/Description.h"

void EnemySquare::SetEnemyModel() {}
void EnemySquare::Logic(float) {}
void EnemySquare::describe(Description<EnemySquare>& d) { d.plain(); }
