#pragma once
template <class T> class Description;

// What can be trained, as the growth line's tables have it.
enum class GrowType { Score, ItemTime, Coin, Attack, Crit };

// Which row of the details serves each value at one grow level; the rows stand in the order of the levels, from 0.
struct GrowData_AdditionConfig {
    int level = 0;
    int scoreAddConfigId = 0, coinAddConfigId = 0, itemtimeAddConfigId = 0, attackAddConfigId = 0, critAddConfigId = 0;
    static void describe(Description<GrowData_AdditionConfig>& d);
};
// One value at one grow level.
struct GrowData_DetailConfig {
    int id = 0;
    int AddValue = 0;                     // its bonus: percent, for Attack points
    int UnLockStarNum = 0;                // the train level that opens it
    int NeedUpgradeTime = 0;              // clicks to the next grow level
    int coinCostNum = 0;                  // price of one click
    int costItemId = 0, costItemNum = 0;  // not used
    int ForceUnlockDiamondNum = 0;        // a number on the unlock button, never charged
    static const char* mend(GrowData_DetailConfig& row);
    static void describe(Description<GrowData_DetailConfig>& d);
};
// A train level, from 1 to 30.
struct GrowData_LevelExpVO {
    int Level = 0;
    int NeedExp = 0;               // experience in all that reaches it
    int CurrExp = 0, LastExp = 0;  // length of its bar, and the experience where the bar begins
    static const char* mend(GrowData_LevelExpVO& row);
    static void describe(Description<GrowData_LevelExpVO>& d);
};
// Experience for the stars of the first, second … level that was passed.
struct GrowData_PassedLevelExpVO {
    int PassLevel = 0;
    int Star1Exp = 0, Star2Exp = 0;
    int Star3Exp = 0;    // not used
    int StarAllExp = 0;  // for all three together
    static const char* mend(GrowData_PassedLevelExpVO& row);
    static void describe(Description<GrowData_PassedLevelExpVO>& d);
};
