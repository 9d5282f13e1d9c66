#pragma once
#include "game/track/RoadData.h"
#include "engine/scene/Component.h"

// Obstacles of laid pieces that wait until the hero comes near: 1300 units, some from farther.
class MapObstructManager : public Component {
public:
    static Ref<MapObstructManager> self;
    void AddObstruct(Node& piece, const ObstructData& obstacle);       // the record stays with the piece's template
    void drop(Node& piece);                            // it goes back to the pool: nothing more is made for it
    void Reset();
    void created() override { self = this; }
    static void describe(Description<MapObstructManager>& d);
};
