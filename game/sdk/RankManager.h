#pragma once
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include <vector>

class Json;
struct AccountCancelledEvent;

// One row of a rank list.
struct TarnellUserInfo {
    std::string nickName = "--", userId, score = "0";
    int rank = 0;
    bool mySelf = false;

    // The rows of a reply, up to the first one that lacks "uid", "nickname", "score" or "rank".
    static std::vector<TarnellUserInfo> rowsOf(const Json& list);
    void LogShow() const;
};

// The player's best run of the day, the percentage of players that it beats, and the rank list.
class RankManager : public Component {
public:
    static Ref<RankManager> instance;
    int highestScore = 0, highestDistance = 0;  // of the day on which the program started
    std::string overTime, userCount, imageUrl;  // of the rank list's period: time left, players, picture
    std::string detail;                         // the last message about that percentage
    TarnellUserInfo mUserInfo;                  // the player's own row
    std::vector<TarnellUserInfo> rankUsersInfo;

    bool SaveScore(int score);  // true: a new best of the day
    static void recordRun();    // the distance and score of the current run, whose end is certain
    static void record(int distance, int score);
    bool SaveDistance(int dis);
    void HandlePlayerScoreOnGameOver(int score);            // uploads the score of a finished run if it is the day's best
    void HandlePlayerScoreOnDie(CallBack_Void_S callback);  // gets a message at once, and another when the service has answered
    void GetGameRank(CallBack_Void callback);               // fetches mUserInfo, rankUsersInfo and overTime

    void onGotRankInfo(const std::string& data);
    void onGotBeatOver(const std::string& info);
    static float getBeatInfo(int score);  // percent of all players
    static void setBeatInfo(int percent, int leaveScore);
    static std::string GetTimeFormatStr(int seconds);  // "1天1时1分"

    void created() override;
    static void describe(Description<RankManager>& d);

private:
    void onAccountCancelled(AccountCancelledEvent&);
    void readBests();  // and forgets those of another day
    void report(std::string text);
    CallBack_Void_S handleScoreCallback;
    CallBack_Void getGameRankCallback;
};
