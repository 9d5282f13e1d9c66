#pragma once
#include "game/track/Hazard.h"

// A place that costs whoever enters it a hit point. On the layer "Marker".
class HurtTrigger : public Hazard {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<HurtTrigger>& d);
};
