#pragma once
#include "game/run/hero/PlayerPart.h"

// Who comes here has won.
class GameSuccessTrigger : public PlayerPart {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<GameSuccessTrigger>& d);
};
