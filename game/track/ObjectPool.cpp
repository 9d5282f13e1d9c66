#include "game/track/ObjectPool.h"
#include "game/run/LevelManager.h"
#include "engine/scene/Description.h"

Ref<ObjectPool> ObjectPool::self;
Ref<Node> ObjectPool::getObject(std::string_view) { return {}; }
void ObjectPool::addObject(Node& object) { object.destroy(); }
void ObjectPool::AddNewPrefab(std::string_view) {}
bool ObjectPool::CheckObjectExist(std::string_view) const { return false; }
void ObjectPool::LoadNewResources() {}
void ObjectPool::SaveLevelTutorial(bool) {}
void ObjectPool::SaveCrowTutorial(bool) {}
bool ObjectPool::ReadBossMovie() const { return false; }
void ObjectPool::SaveBossMovie() {}
bool ObjectPool::ReadSpringBossTutorial() const { return false; }
void ObjectPool::SaveSpringBossTutorial() {}
void ObjectPool::describe(Description<ObjectPool>& d) {
    using T = ObjectPool;
    d.field("prefabs", &T::prefabs).field("qtePrefabs", &T::qtePrefabs).field("collect", &T::collect)
        .field("obstract1", &T::obstract1).field("enemys", &T::enemys).field("coin", &T::coin).field("bloodEffect", &T::bloodEffect)
        .field("levelManager", &T::levelManager);
}
