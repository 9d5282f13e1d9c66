#pragma once
#include "engine/scene/Component.h"
#include "game/track/RoadData.h"

// Obstacles of laid pieces that wait until the hero comes near: 1300 units, bridges and springboards farther.
// None is made any more once the level's goal is reached.
class MapObstructManager : public Component {
public:
    static Ref<MapObstructManager> self;
    void AddObstruct(Node& piece, const ObstructData& obstacle);  // the record stays with the piece
    void drop(Node& piece);                                       // it goes back to the pool: nothing more is made for it
    void Reset();
    void created() override { self = this; }
    void frameStep(float dt) override;
    static void describe(Description<MapObstructManager>& d);

private:
    struct ObstructSet {
        Ref<Node> trans;
        const ObstructData* data;
    };
    static void Create(const ObstructSet& set);
    std::vector<ObstructSet> obstructList, due;
};
