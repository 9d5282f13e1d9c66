#pragma once
#include "game/runner/PlayerPart.h"

// Here the camera begins to circle the hero, who runs on by himself.
class WinCameraTrigger : public PlayerPart {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<WinCameraTrigger>& d);
};
