#pragma once
#include "game/core/GameDataManager.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameTables.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/Payments.h"
#include "game/core/PendingRewards.h"
#include "game/core/PlayerUtils.h"

// The state that all modules share. It is made after the engine's part of the game and before the first scene. Each
// member is reached through its own class.
struct GameCore {
    GameCore();
    ~GameCore() { endScene(); }
    static void endScene();  // must come first when the game ends
    GameTables tables;
    GameEventDispatcher events;
    SavedValues saved;
    GameDataManager data;
    ItemManager items;
    PayConfigManager prices;
    PayIntent intent;
    Payments payments;
    PendingRewards pending;
};
