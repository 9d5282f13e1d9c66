#pragma once
#include "engine/scene/Component.h"

// A wall between two lanes: turns back the lane change that runs into it.
class StopShiftTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<StopShiftTrigger>& d);
};
