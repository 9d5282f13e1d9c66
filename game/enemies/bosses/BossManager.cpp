#include "game/enemies/bosses/BossManager.h"
#include "engine/scene/Description.h"
#include "game/enemies/bosses/ReverseEnemy.h"

Ref<BossManager> BossManager::self;
void BossManager::Reset() {
    if (!reverseBoss)
        return;
    reverseBoss->component<ReverseEnemy>()->hideContact();
    reverseBoss->setActive(false);
}
void BossManager::describe(Description<BossManager>& d) { FIELDS(d, reverseBoss, storyEnemy); }
