#pragma once
#include "game/track/Hazard.h"

// A pit: who enters it falls to his death. On the layer "Marker".
class FallTrigger : public Hazard {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<FallTrigger>& d);
};
