#pragma once
#include "game/core/GameEvents.h"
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
    static void Initialize();                     // at the start, after the catalogues of heroes and weapons
    static void SaveLevelUnlockTo(LevelId last);  // opens all up to this one

    // A saved flag: play opened a level, so the count of GameLevel that follows must not open any.
    static constexpr const char* IGNORE_NEXT_COUNT = "DontDoGameLevelAddEvent";

    ModelLevel_Interface Data_interface;
    int Last_Enter_Type = -1;  // Game_Level_Type of the level that was started last
    struct Gift {
        int level, pending;
    };
    std::vector<Gift> waitingGifts;  // won since the start; see LevelResult::takeGift
private:
    void OnItemAddEvent(ItemCountChangeEvent& event);
    DatasClass data;
};
