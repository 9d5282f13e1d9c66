#pragma once
template <class T> class Description;

// A place that shows beside a level of the map for a while, from the table "ModelLevelSepcialData".
struct ModelLevel_SpecialData {
    int levelId = 0;       // the level it stands beside
    int positionId = 0;    // which of the map's places
    int typeId = 0;        // its look: 0 ruins, 1 a treasure
    int time = 0;          // minutes
    int enterLevelId = 0;  // the level that it starts
    int isDestory = 0;     // 0: gone once entered
    int enterType = 0;     // what one that stays offers: 0 by chance, 1 a hero, 2 a pet, 3 a weapon
    static void describe(Description<ModelLevel_SpecialData>& d);
};
