#pragma once
#include "game/track/Hazard.h"

// A pit in which the hero falls to his death. On the layer "Marker".
class FallTrigger : public Hazard {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<FallTrigger>& d);
};
