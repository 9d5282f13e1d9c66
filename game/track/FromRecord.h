#pragma once
#include "engine/scene/Component.h"
#include "game/track/RoadData.h"

// A component of an obstacle that takes values from the record by which a piece of road lays it, such as the landing of a
// springboard. `fit` is called each time before the obstacle is shown.
class FromRecord : public Component {
public:
    virtual void fit(const ObstructData& record) = 0;
    static void describe(Description<FromRecord>& d);
};
