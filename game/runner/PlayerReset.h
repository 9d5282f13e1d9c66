#pragma once
#include "game/runner/PlayerPart.h"

// Sets the hero, his parts and the scene's other actors back for a new run.
class PlayerReset : public PlayerPart {
public:
    void Init();
    void Restart();  // Init(), after putting him, the camera and the road back at the start
    static void describe(Description<PlayerReset>& d);

private:
    void stopWhatRuns();
    void resetScene();
};
