#pragma once
#include "game/sdk/LocalService.h"
#include "game/sdk/ServerData.h"

// What lies outside the game. Made after GameCore and before the first scene, in which
// content/world/services.xml stands.
struct GameServices {
    ServerData server;
    LocalService bridge;
};
