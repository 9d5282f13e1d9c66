#include "game/run/road/MapObstructManager.h"
#include "engine/scene/Description.h"
#include "game/basics/Scale.h"
#include "game/run/LevelManager.h"
#include "game/runner/Hero.h"
#include "game/runner/ObjectPool.h"
#include "game/track/FromRecord.h"

static constexpr float BRIDGES_MADE = 1400, SPRINGBOARDS_MADE = 1500;

Ref<MapObstructManager> MapObstructManager::self;

static float distanceOf(std::string_view name) {
    if (name == "qiao" || name == "qiao_shangpo")
        return BRIDGES_MADE;
    return name == "3tantiao" || name == "tantiao" ? SPRINGBOARDS_MADE : Scale::OBSTACLES_MADE;
}

void MapObstructManager::AddObstruct(Node& piece, const ObstructData& obstacle) { obstructList.push_back({&piece, &obstacle}); }
void MapObstructManager::drop(Node& piece) {
    std::erase_if(obstructList, [&](const ObstructSet& set) { return set.trans.get() == &piece; });
}
void MapObstructManager::Reset() { obstructList.clear(); }

void MapObstructManager::frameStep(float) {
    if (obstructList.empty() || !Hero::self || LevelManager::self->IsCompleted())
        return;
    const double here = Hero::self->node().worldPosition().z;
    due.clear();  // what is made may ask for more, or give a piece back
    std::erase_if(obstructList, [&](const ObstructSet& set) {
        if (set.trans && set.trans->worldPosition().z + set.data->position.z - here >= distanceOf(set.data->name))
            return false;
        due.push_back(set);
        return true;
    });
    for (const ObstructSet& set : due)
        if (set.trans)
            Create(set);
}

void MapObstructManager::Create(const ObstructSet& set) {
    const Ref<Node> obstacle = ObjectPool::self->getObject(set.data->name);
    if (!obstacle)
        return;
    obstacle->setParent(*set.trans);
    set.data->place(*obstacle);
    obstacle->eachBelow<FromRecord>([&](FromRecord& part) { part.fit(*set.data); });
    obstacle->setActive(true);
}

void MapObstructManager::describe(Description<MapObstructManager>& d) { d.plain(); }
