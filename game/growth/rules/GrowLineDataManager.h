#pragma once
#include "engine/data/Table.h"
#include "game/growth/rules/GrowData.h"

// The growth line. Stars bring experience, experience raises the train level, and that opens the levels
// of five values, which the player trains click by click. Runs and battles take their bonuses from here.
//
// A `level` here is a grow level, from 0, unless it says train level. A value is an item: its level is
// the grow level and 1, its count the clicks made at that level. Newer experience tables count from the next
// start, so that the train level never changes under the player's eyes.
class GrowLineDataManager : public Current<GrowLineDataManager> {
public:
    static constexpr Instance instance{};
    static constexpr int TRAIN_ITEM_SIZE = 30;  // the highest grow level
    static constexpr int nBoughtExpPerStar = 10;
    static constexpr int GrowValueIdList[] = {1190, 1191, 1192, 1193, 1194};  // items, by GrowType
    static constexpr int RmbStarItemId = 1195;                                // the bought stars

    GrowLineDataManager();
    ~GrowLineDataManager();
    void InitGrowValues();  // at the first start of all: saves every level as locked

    // Experience and the train level.
    int GetExpNumByGameStarNum(int stars) const;  // won on the map
    int GetRmbStarNum() const;
    static int GetExpNumByBoughtStarNum(int stars);
    int GetExpNumAll() const;
    int GetStarNum() const;                 // won and bought
    static void TestAddStar();              // for developers: fifty stars on the map
    static void CreateGrowLineConfigXml();  // writes two of the tables with one empty row each, for authors
    int GetTrainLevel() const;
    int GetTrainLevelByStarNum(int gameStar, int rmbStar) const;
    int GetExpNumByLevel(int trainLevel) const;  // experience inside that level
    int GetExpMaxByLevel(int trainLevel) const;  // length of its bar; at least 1

    // What the screens have shown so far: the start of the next level-up display.
    float GetPrevExpRation() const;  // share of the bar, 0 to 1
    void setPrevExpRation();
    int GetTrainLevelPrev() const;
    void SetTrainLevelPrev();

    // The values.
    int GetGrowLevel(GrowType type) const;
    int GetDetailConfigId(GrowType type, int level) const;  // 0 for a type that doesn't exist
    Row<GrowData_DetailConfig> GetGrowData_DetailConfig(GrowType type, int level) const;
    bool IsLockedGrowValue(GrowType type, int level) const;  // What was open once stays open: this saves it.
    bool canGrow(GrowType type, int level) const;            // The same question, but it saves nothing.
    void UnLockGrowValue(GrowType type, int level) const;
    void UpgradeGrowValue(GrowType type, int level, int clicks);  // without any price
    int GetOneKeyUpgradeNeedCoinAll() const;                      // price of raising all as far as they are open
    std::vector<int> DoOneKeyUpgradeGrowValues();                 // does so, and answers the grow levels from before

    int GetFightPoint() const;
    static int GetFightPointRate(GrowType type);  // what one level of it counts
    float GetScoreAddRate() const;                // 0.1 is a tenth more
    float GetItemTimeAddRate() const;
    float GetCoinAddRate() const;
    int GetAttackAddValue() const;

private:
    struct Inner;
    Inner* const inner;
};
