#pragma once
#include "game/runner/PlayerPart.h"

// Here the camera stays behind, until the next run or revival.
class CameraPauseTrigger : public PlayerPart {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<CameraPauseTrigger>& d);
};
