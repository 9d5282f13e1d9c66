#include "game/track/MapManager.h"
#include "game/track/RoadManager.h"
#include "engine/scene/Description.h"

Ref<MapManager> MapManager::self;
void MapManager::StartInitRoads() { if (RoadManager::self) RoadManager::self->reset(); }
void MapManager::TriggerEnd(Node&) {}
void MapManager::RecycleAllObstruct() {}
void MapManager::describe(Description<MapManager>& d) { d.field("startPoint", &MapManager::startPoint).field("scene", &MapManager::scene); }
