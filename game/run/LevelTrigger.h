#pragma once
#include "game/run/hero/PlayerPart.h"

// From here on the run is seen as zone `level` of the camera says.
class LevelTrigger : public PlayerPart {
public:
    int level = 6;
    void volumeEntered(Volume& other) override;
    static void describe(Description<LevelTrigger>& d);
};
