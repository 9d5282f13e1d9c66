#include "game/enemies/BossManager.h"
#include "engine/scene/Description.h"

Ref<BossManager> BossManager::self;
void BossManager::Reset() {}
void BossManager::describe(Description<BossManager>& d) { d.field("reverseBoss", &BossManager::reverseBoss).field("storyEnemy", &BossManager::storyEnemy); }
