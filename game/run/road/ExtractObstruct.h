#pragma once
#include "engine/scene/Component.h"
#include "game/track/RoadData.h"

class ObjectUtil;

// The obstacles of a piece of road, as groups of records; the road's sequence chooses the group. Rows of
// coins are laid with the piece; everything else waits until the hero comes near (MapObstructManager) and
// then hangs below this node, until Recycle gives it all back. Names with a meaning:
//     collect          where a pickup may lie
//     coin…, money     a row of coins
//     pet3             what makes the pet stronger, shown with that clip; from 100 on the run's own pet
//     pet_sp           where the pet's lesson goes on
class ExtractObstruct : public Component {
public:
    std::vector<ObstructConfig> obstructConfig;
    std::vector<Vec3> collectPoint;             // of the last group that had any
    void Create(ObjectUtil& piece, int group);  // from 0; a group that it lacks lays nothing
    void Recycle();
    static bool waits(std::string_view name);  // it is a thing that MapObstructManager makes later
    static void describe(Description<ExtractObstruct>& d);

private:
    void layCoins(const ObstructData& row);
};
