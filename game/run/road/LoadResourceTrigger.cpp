#include "game/run/road/LoadResourceTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/run/road/MapManager.h"
#include "game/run/road/RoadManager.h"
#include "game/runner/ObjectPool.h"

static bool onlyTransitionsAreLaid(const RoadManager& road) {
    for (const Node& piece : road.scene->children())
        if (piece.name.starts_with("scene") && piece.name != road.transitionPiece())
            return false;
    return true;
}

void LoadResourceTrigger::volumeEntered(Volume& other) {
    RoadManager& road = *RoadManager::self;
    if (other.node().tag != Constants::TAG_PLAYERCOLLIDER || !road.isLoadResourceEvent || !onlyTransitionsAreLaid(road))
        return;
    road.isLoadResourceEvent = false;
    road.showNewPlace();
    MapManager::self->SetChangeScene(&LoadResourceTrigger::ChangeScene);
}

void LoadResourceTrigger::ChangeScene() { ObjectPool::self->LoadNewResources(); }

void LoadResourceTrigger::describe(Description<LoadResourceTrigger>& d) { d.plain(); }
