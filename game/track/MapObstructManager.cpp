#include "game/track/MapObstructManager.h"
#include "engine/scene/Description.h"

Ref<MapObstructManager> MapObstructManager::self;
void MapObstructManager::AddObstruct(Node&, const ObstructData&) {}
void MapObstructManager::drop(Node&) {}
void MapObstructManager::Reset() {}
void MapObstructManager::describe(Description<MapObstructManager>& d) { d.plain(); }
