#pragma once
#include "game/runner/PlayerPart.h"

// From here on the follow camera uses the settings of zone `level`.
class LevelTrigger : public PlayerPart {
public:
    int level = 6;
    void volumeEntered(Volume& other) override;
    static void describe(Description<LevelTrigger>& d);
};
