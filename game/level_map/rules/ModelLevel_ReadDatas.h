#pragma once
#include "game/core/GameEvents.h"
#include "game/level_map/rules/ConstType.h"
#include "game/level_map/rules/DatasClass.h"
#include "game/level_map/rules/ModelLevel_Interface.h"

// Reads the tables of the level map and opens levels in bulk: the number of the item GameLevel tells
// how many are open, whoever grants it.
class ModelLevel_ReadDatas : public Current<ModelLevel_ReadDatas> {
public:
    struct All {
        const DatasClass* operator->() const { return &current().data; }
        const DatasClass& operator*() const { return current().data; }
    };
    static constexpr All Alldata{};

    ModelLevel_ReadDatas();
    ~ModelLevel_ReadDatas();
    static void Initialize();      // at the start, after the catalogues of heroes and weapons
    static void readAllDatas();    // builds all records anew. A table that is replaced later reloads itself
    bool onlyLittleLevel = false;  // there are levels, but no chapters

    static void SaveLevelUnlockTo(LevelId last);  // opens all levels up to this one
    static void SaveLevelUnlockBy(int level);     // opens level − 1 levels beyond those that the item GameLevel counts
    // Moves one level of a list on from Close to Lock to Open, as far as the level before it and the stars allow.
    static void RefreshCurLevelState(int levelIndex, const std::vector<const LittleLevelData*>& levels);

    void setEndlessPermit(bool permit) { EndlessPermit = permit; }
    bool getPermission() const { return EndlessPermit; }

    // A saved flag. While it is 1, the next change of the item GameLevel only records a level that was opened in play,
    // and opens none.
    static constexpr const char* IGNORE_NEXT_COUNT = "DontDoGameLevelAddEvent";

    ModelLevel_Interface Data_interface;
    struct Gift {
        int level, pending;
    };
    std::vector<Gift> waitingGifts;  // won since the start; see LevelResult::takeGift
private:
    void OnItemAddEvent(ItemCountChangeEvent& event);
    ConstType remembered;
    DatasClass data;
    bool EndlessPermit = true;
};
