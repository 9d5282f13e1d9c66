#include "game/enemies/bosses/BossManager.h"
#include "engine/scene/Description.h"

Ref<BossManager> BossManager::self;
void BossManager::Reset() {}
void BossManager::describe(Description<BossManager>& d) { FIELDS(d, reverseBoss, storyEnemy); }
