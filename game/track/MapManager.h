#pragma once
#include "engine/scene/Component.h"

// Lays the road ahead of the hero and takes it back behind him, piece by piece.
class MapManager : public Component {
public:
    static Ref<MapManager> self;
    Ref<Node> startPoint;                              // where the first piece begins
    Ref<Node> scene;                                   // laid pieces hang below it
    bool isEnemyCanCreate = false;                     // until the level's goal is reached

    void StartInitRoads();                             // a run begins
    void TriggerEnd(Node& marker);                     // the hero has reached a marker that chooses a branch
    void RecycleAllObstruct();
    void created() override { self = this; }
    static void describe(Description<MapManager>& d);
};
