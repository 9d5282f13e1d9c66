#pragma once
#include "game/track/RoadData.h"
#include "engine/scene/Component.h"

class ObjectUtil;

// The obstacles of a piece of road, as groups of records; the road's sequence chooses the group.
class ExtractObstruct : public Component {
public:
    std::vector<ObstructConfig> obstructConfig;
    std::vector<Vec3> collectPoint;    // of the group made last: where a pickup may lie
    void Create(ObjectUtil& piece, int group);         // from 0
    void Recycle();
    static void describe(Description<ExtractObstruct>& d);
};
