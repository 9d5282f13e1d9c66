#pragma once
#include "game/sdk/DeviceServices.h"
#include "game/sdk/ServerData.h"
#include "game/sdk/channels/LocalizeManager.h"
#include "game/sdk/local/LocalService.h"

// What lies outside the game. Made after GameCore and before the first scene, in which
// content/world/services.xml stands.
struct GameServices {
    ServerData server;
    DeviceServices device;
    LocalizeManager texts;
    LocalService bridge;
};
