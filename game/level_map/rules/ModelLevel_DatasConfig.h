#pragma once

// The kinds of star condition, and the kinds of mission as the older level screens number them.
struct ModelLevel_DatasConfig {
    enum Condition { Condition_Coin = 1, Condition_Dis, Condition_HP, Condition_Kill, Condition_EnemyMiss, Condition_SurplusTime };
    enum Mission {
        Mission_Kill = 3,
        Mission_Kill1,
        Mission_Kill2,
        Mission_Kill3,
        Mission_Kill4,
        Mission_Kill5,
        Mission_Kill7,
        Mission_Rune,
        Mission_HoldOn,
        Mission_Rune1,
        Mission_Rune2,
        Mission_Rune3,
        Mission_Rune4,
        Mission_Rune5,
        Mission_Kill6
    };
    static constexpr const char* Conditions_All[] = {"金币", "距离"};  // the names of the first two conditions
};
