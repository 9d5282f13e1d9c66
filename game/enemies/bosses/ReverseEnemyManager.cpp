#include "game/enemies/bosses/ReverseEnemyManager.h"
#include "engine/scene/Description.h"
#include "game/enemies/bosses/ReverseEnemy.h"

void ReverseEnemyManager::enabled() { reverseEnemy->switchOn(isReverseEnemy); }
void ReverseEnemyManager::disabled() { reverseEnemy->switchOn(false); }

void ReverseEnemyManager::describe(Description<ReverseEnemyManager>& d) { FIELDS(d, reverseEnemy, isReverseEnemy); }
