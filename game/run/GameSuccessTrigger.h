#pragma once
#include "game/runner/PlayerPart.h"

// The hero wins the level when he enters it.
class GameSuccessTrigger : public PlayerPart {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<GameSuccessTrigger>& d);
};
