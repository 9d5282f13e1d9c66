#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include <vector>

// One row of a rank list.
struct TarnellUserInfo {
    std::string nickName = "--", userId, score = "0";
    int rank = 0;
    bool mySelf = false;
};

// The player's best run of the day, what share of all players it beats, and the rank list.
class RankManager : public Component {
public:
    static Ref<RankManager> instance;
    int highestScore = 0, highestDistance = 0;     // of the day on which the program started
    std::string overTime, userCount, imageUrl, detail;
    TarnellUserInfo mUserInfo;                     // the player's own row
    std::vector<TarnellUserInfo> rankUsersInfo;

    bool SaveScore(int score);                     // true: a new best of the day
    bool SaveDistance(int dis);
    void HandlePlayerScoreOnGameOver(int score);
    void HandlePlayerScoreOnDie(CallBack_Void_S callback);             // hears a message, and maybe a better one later
    void GetGameRank(CallBack_Void callback);      // then mUserInfo, rankUsersInfo and overTime are there

    void onGotRankInfo(const std::string& data);
    void onGotBeatOver(const std::string& info);
    static float getBeatInfo(int score);           // percent of all players
    static void setBeatInfo(int percent, int leaveScore);
    static std::string GetTimeFormatStr(int seconds);                  // "1天1时1分"

    void created() override;
    void started() override;
    static void describe(Description<RankManager>& d);
private:
    CallBack_Void_S handleScoreCallback;
    CallBack_Void getGameRankCallback;
};
