#include "game/enemies/DefendEnemyManager.h"
#include "game/enemies/EnemyBase.h"
#include "engine/scene/Description.h"

void DefendEnemyManager::OnStart(int, int, int) {}
void DefendEnemyManager::CreateTutorialGroup() {}
void DefendEnemyManager::EnemyTutorialClearAll() {}
std::vector<Ref<EnemyBase>> DefendEnemyManager::GetStoneEnemys() const { return {}; }
void DefendEnemyManager::describe(Description<DefendEnemyManager>& d) {
    d.field("interval", &DefendEnemyManager::interval).field("groupIndex", &DefendEnemyManager::groupIndex);
}
