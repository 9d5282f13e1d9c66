#pragma once
#include "engine/base/Current.h"
#include "game/core/Callback.h"
#include "game/sdk/CompetitionManager.h"
#include <optional>
struct AccountCancelledEvent;
struct NewDayEvent;

// The anniversary competition of the battle mode: the standings as last received, the player's nickname, and
// whether this period's rank reward was taken. A failed request keeps the last good data and still calls back.
// One callback waits at a time; a newer request takes its place.
//
//     UIDataSever::AddData(&UIGameOverTwoYears::Refresh_Rank, Json::object().with("score", fightValue));
class UIDataSever : public Current<UIDataSever> {
public:
    UIDataSever();
    ~UIDataSever();
    static const CompetitionData* s_data();               // null until the first good reply
    static const std::vector<int>& s_listRankFingting();  // the fight values of the rank rows
    static const std::string& s_id() { return current().id; }
    static int s_rankOld() { return current().rankOld; }  // in the previous period; 0: none

    // Fetches the standings. In test mode it reads `testText` as the reply instead.
    static void initData(CallBack_Void callback, const std::string& testText = {});
    static void AddData(CallBack_Void callback, const Json& values);  // uploads a battle's result
    static void getData(const CompetitionData* record);
    static void getData(const std::string& text);
    static void UseCallback();

    // Saved at once.
    static std::string s_firstName();  // the registered nickname; empty: none yet
    static void setFirstName(const std::string& name);
    static int m_preRank();  // before the last upload; −1: none
    static void setPreRank(int rank);
    static int m_preScore();
    static void setPreScore(int score);

    static bool isGetReward();  // this period's reward is still to be taken
    static void SetReward();
    // Grants what a rank in the previous period has earned and returns the tip for it; nothing for a rank below 1.
    static std::string grantRankReward(int rank);

private:
    void onNewDay(NewDayEvent&);
    void onAccountCancelled(AccountCancelledEvent&);
    void parseCompetitionData(const std::string& text);

    std::optional<CompetitionData> data;
    CallBack_Void callback;
    std::string id, s_stringKey;  // the key is the period's date, under which its reward is marked as taken
    std::vector<int> fightValues;
    int rankOld = 0;
};
