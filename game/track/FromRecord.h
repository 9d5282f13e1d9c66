#pragma once
#include "engine/scene/Component.h"
#include "game/track/RoadData.h"

// A part of an obstacle that takes values from the record by which a piece of road lays it: a springboard's
// landing, a snail's way. It is told each time, before the obstacle is shown.
class FromRecord : public Component {
public:
    virtual void fit(const ObstructData& record) = 0;
    static void describe(Description<FromRecord>& d);
};
