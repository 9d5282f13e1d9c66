#pragma once
#include "engine/data/Table.h"
#include "game/core/RunChoice.h"
#include "game/level_map/rules/LittleLevelData.h"

// The rules for entering a level: what opens it, what a try costs, and when to suggest an upgrade first.
class LevelStart {
public:
    static constexpr int UNLOCK_PRICE = 20;  // diamonds
    static constexpr int PLACE = 72;         // in the spending log

    static Row<LittleLevelData> find(const RunChoice& run);  // null: it isn't a level, or no table knows it

    // Opens what can be opened for nothing: a locked level for which the stars suffice now, and levels
    // that have no place on the map. Returns how the level stands then; the edition's are always open.
    static LockState refresh(const LittleLevelData& level);
    static bool inDungeon(const LittleLevelData& level);  // of the partner edition
    static int starsMissing(const LittleLevelData& level);

    // Pays for a locked level and opens it; the stars that were missing come with it. False, and nothing
    // happens, when there are too few diamonds or it isn't locked.
    // With `addNum` other than −1, that many stars come with it instead.
    static bool unlock(const LittleLevelData& level, int addNum = -1);

    // Pays the energy and makes the level the current run. False: too little energy.
    static bool begin(const LittleLevelData& level);

    // The upgrade to suggest before this try. It saves that there was a suggestion.
    struct Hint {
        int page = 0;  // of the connector's ShowPage; 0: none
        int itemId = -1;
    };
    static Hint hint(const LittleLevelData& level);
};
