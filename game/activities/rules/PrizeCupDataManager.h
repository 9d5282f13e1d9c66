#pragma once
#include "engine/base/Clock.h"
#include "engine/data/Table.h"
#include "engine/scene/Component.h"
#include "game/activities/rules/PrizeCupVO.h"
#include "game/level_map/rules/DropItem.h"

// The twenty achievement cups with the four rewards that they unlock, and the counters of login days.
// It lives in the boot scene.
class PrizeCupDataManager : public Component {
public:
    static constexpr int TIERS = 4;
    static inline Ref<PrizeCupDataManager> instance;

    PrizeCupDataManager();

    const std::vector<PrizeCupVO>& vecPrizeCupVO() const { return cups.rows(); }
    bool isCupIsDone(int cupId) const;    // by its place in the table, from 0
    int getOwnCupNum(bool updateAtOnce);  // false: as last counted, −1 before that

    // The rewards, by their tier from 0. Only tier 0 recounts the cups, so test them in order.
    static int getRwdNeedCupNum(int nIndex);
    bool isRwdGotten(int nIndex) const;
    bool isRwdGettable(int nIndex);
    void setRwdGotten(int nIndex);
    void saveRewardStatus() const;
    static DropItem getPrizeCupReward(int nCupNum);  // of the best tier that so many cups reach; item 0 is the real gift

    // Counts today as a login day, by the server's date. The title calls it each time it opens; if the
    // server has not answered by then, the day is counted when it does.
    void initLoginDateData();
    int getLoginDayMax() const { return nLoginDaysMax; }  // the longest streak
    int getLoginDaysAll() const { return nLoginDaysAll; }
    void TestAddLoginDayMax() { ++nLoginDaysMax; }  // for testers; it is not saved

    void created() override;
    static void describe(Description<PrizeCupDataManager>& d);

private:
    void readCounters();
    void countDay(const std::string& date, bool first, DateTime last, DateTime today);
    void countFirstDay();
    void countNewDay(DateTime last, DateTime today);

    Table<PrizeCupVO> cups;
    int nOwnCupNum = -1;
    bool vecRewardStatus[TIERS] = {};
    int nLoginDaysMax = 1, nLoginDaysCur = 1, nLoginDaysAll = 1;
};
