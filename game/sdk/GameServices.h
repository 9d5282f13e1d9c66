#pragma once
#include "game/sdk/LocalService.h"
#include "game/sdk/ServerData.h"

// What lies outside the game, beside GameCore and made after it. deliver() of the bridge belongs at the
// start of each frame.
struct GameServices {
    ServerData server;
    LocalService bridge;
};
