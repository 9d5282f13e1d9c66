#include "game/track/LoadResourceTrigger.h"
#include "game/track/MapManager.h"
#include "game/track/RoadManager.h"
#include "engine/scene/Description.h"

void LoadResourceTrigger::volumeEntered(Volume&) {
    RoadManager& road = *RoadManager::self;
    for (const Node& piece : road.scene->children())
        if (piece.name.starts_with("scene") && piece.name != road.transitionPiece())
            return;
    if (road.mayLoad())
        MapManager::self->changeScene = true;
}
void LoadResourceTrigger::describe(Description<LoadResourceTrigger>& d) { d.plain(); }
