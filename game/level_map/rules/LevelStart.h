#pragma once
#include "game/level_map/rules/LittleLevelData.h"

// What stands between the player and a level. Screens ask and tell; the rules are here.
class LevelStart {
public:
    static constexpr int UNLOCK_PRICE = 20;            // diamonds

    // Opens what can be opened for nothing: a locked level for which the stars suffice now, and levels
    // that have no place on the map. Returns how the level stands then.
    static LockState refresh(const LittleLevelData& level);
    static int starsMissing(const LittleLevelData& level);

    // Pays for a locked level and opens it; the stars that were missing come with it. False, and nothing
    // happens, when there are too few diamonds or it isn't locked.
    static bool unlock(const LittleLevelData& level);

    // Pays the energy and writes what the run needs into the typed values. False: too little energy.
    static bool begin(const LittleLevelData& level);

    // The upgrade to suggest before this try, and that it was suggested is saved.
    struct Hint {
        int page = 0;                                  // of the connector's ShowPage; 0: none
        int itemId = -1;
    };
    static Hint hint(const LittleLevelData& level);
};
