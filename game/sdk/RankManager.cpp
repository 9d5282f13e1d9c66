/*
 * Stores the day's best score and distance in encoded form and mirrors them in highestScore and
 * highestDistance. It also runs two exchanges with the service: HandlePlayerScoreOnDie asks what
 * share of players a new best beats and is answered in onGotBeatOver, and GetGameRank asks for the
 * rank list and is answered in onGotRankInfo. Each exchange keeps a single callback, so a second
 * request replaces the callback of the first.
 */
#include "game/sdk/RankManager.h"
#include "engine/base/Clock.h"
#include "engine/base/Logging.h"
#include "engine/base/Random.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "engine/data/Preferences.h"
#include "engine/scene/Description.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/MD5Code.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/SDKManager.h"
#include "game/sdk/TarnellSDK.h"

static constexpr const char *KEY_DAY = ConfigKeys::K_Last_High_Score_Day, *KEY_SCORE = "highestScore", *KEY_DISTANCE = "highestDistance",
                            *KEY_PERCENT = "beat_percent", *KEY_LEFT = "beat_leaveScore";

Ref<RankManager> RankManager::instance;
void RankManager::describe(Description<RankManager>& d) { d.plain(); }

// --- The best of the day ---

static int bestOf(const char* key) { return intOf(MD5Code::Decode(PlayerUtils::GetString(key, MD5Code::Encode("0")))); }
// Pairs with bestOf, which decodes what this encodes; a best written without MD5Code would be
// misread. A missing key reads as 0.
static void saveBest(const char* key, int value) { PlayerUtils::Save(key, MD5Code::Encode(std::to_string(value))); }

void RankManager::created() {
    instance = this;
    GameEventDispatcher::addListener(this, &RankManager::onAccountCancelled);
    readBests();
}
void RankManager::readBests() {
    // The reset precedes the two reads below, so the members start from 0 on a new day. A first
    // start has no stored day, gets -1 and takes the same path.
    if (const int today = Clock::now().day(); PlayerUtils::GetInt(KEY_DAY, -1) != today) {
        PlayerUtils::Save(KEY_DAY, today);
        saveBest(KEY_SCORE, 0);
        saveBest(KEY_DISTANCE, 0);
    }
    highestScore = bestOf(KEY_SCORE);
    highestDistance = bestOf(KEY_DISTANCE);
}
// The next rank list would bring a best that is still known back to the services.
void RankManager::onAccountCancelled(AccountCancelledEvent&) {
    for (const char* key : {KEY_SCORE, KEY_DISTANCE})
        PlayerUtils::Delete(key);
    for (const char* key : {KEY_PERCENT, KEY_LEFT})
        Preferences::current().remove(key);
    // With the keys gone bestOf gives 0, so this clears the two members as well.
    readBests();
    mUserInfo = {};
    rankUsersInfo.clear();
    detail.clear();
}
bool RankManager::SaveScore(int score) {
    logDetail("SaveScore: highestScore:{} new Score:{}", bestOf(KEY_SCORE), score);
    if (bestOf(KEY_SCORE) >= score)
        return false;
    logDetail("New Record: {}", score);
    // Stamps the record with its own day, so a best made after midnight survives another start on
    // that day.
    PlayerUtils::Save(KEY_DAY, Clock::now().day());
    saveBest(KEY_SCORE, highestScore = score);
    return true;
}
bool RankManager::SaveDistance(int dis) {
    logDetail("SaveDistance: highestDistance:{} new Distance:{}", bestOf(KEY_DISTANCE), dis);
    if (bestOf(KEY_DISTANCE) >= dis)
        return false;
    logDetail("New Record: {}", dis);
    saveBest(KEY_DISTANCE, highestDistance = dis);
    return true;
}
void RankManager::recordRun() { record(int(GameDataManager::getValf(G_DataType::Distance_Game)), GameDataManager::getVali(G_DataType::Score_Game)); }
void RankManager::record(int distance, int score) {
    if (!instance)
        return;
    instance->SaveDistance(distance);
    instance->HandlePlayerScoreOnGameOver(score);
}
void RankManager::HandlePlayerScoreOnGameOver(int score) {
    // An equal score passes: when HandlePlayerScoreOnDie has already saved this score,
    // highestScore is the same number and the upload must still happen. SaveScore then just
    // returns false.
    if (score < highestScore)
        return;
    logDetail("uploadScore:highestScore:{} score:{}", highestScore, score);
    SaveScore(score);
    SDKManager::channel().SubmitScore(score);
}

// --- The percentage of players that it beats ---

void RankManager::report(std::string text) {
    detail = std::move(text);
    handleScoreCallback(detail);
}
void RankManager::HandlePlayerScoreOnDie(CallBack_Void_S callback) {
    handleScoreCallback = std::move(callback);
    if (!TarnellSDK::IsHaveInternet())
        return report("[000000]网络不通!\n无法获取您的排行信息！[-]");
    report("[000000]网络连接中...[-]");
    const float ran = GameDataManager::dynamicData().RunDistance;
    SaveDistance(int(ran > 0 ? ran : GameDataManager::getValf(G_DataType::Distance_Game)));
    const int score = GameDataManager::getVali(G_DataType::Score_Game);
    // A new best is sent to the service, whose answer arrives later in onGotBeatOver; any other
    // score gets its message at once from getBeatInfo.
    if (SaveScore(score))
        TarnellSDK::getBeatRat(score);
    else
        report(textOf("[000000]恭喜你成功打败全国[ff0000]{:.2f}%的玩家。", getBeatInfo(score)));
}
void RankManager::onGotBeatOver(const std::string& info) {  // "43%_124123": that percentage, and the points missing to the first place
    static constexpr int UNREADABLE = -1 << 30;
    logDetail("onGotBeatOver.");
    const std::size_t mark = info.find('_');
    const std::string share = info.substr(0, mark);
    // "43%_124123" gives the share "43%", the percent 43 and 124123 missing points. UNREADABLE
    // lies far outside such values, so 0 stays a valid number.
    const int percent = intOf(share.substr(0, share.find('%')), UNREADABLE);
    const int left = mark == info.npos ? UNREADABLE : intOf(info.substr(mark + 1), UNREADABLE);
    // Without an underscore left is UNREADABLE, and such an answer changes neither the saved
    // numbers nor the last message.
    if (percent == UNREADABLE || left == UNREADABLE)
        return;
    setBeatInfo(percent, left);
    report(left < 1 ? "[000000]恭喜你成功打败全国[ff0000]所有玩家[-]。\n成为第一名！"
                    : textOf("[000000]你已经超过了全国[ff0000]{}[-]的玩家。\n距离第一名还差{}积分。", share, left));
}
float RankManager::getBeatInfo(int score) {
    const Preferences& saved = Preferences::current();
    // Without a saved answer the numbers are drawn anew on each call, so the same score can give
    // different shares.
    const float percent = float(saved.has(KEY_PERCENT) ? saved.getInt(KEY_PERCENT) : Random::current().range(30, 95));
    const float left = float(saved.has(KEY_LEFT) ? saved.getInt(KEY_LEFT) : Random::current().range(20000, 40000));
    // With 43 percent saved for 20000 missing points, a score of 5000 gives 5000 * 43 / 20000 =
    // 10.75. The result is held between 1 and 100, so a score of 0 gives 1 there.
    const float share = left > 0 ? float(score) * percent / left : 100;  // 0 points missing: the first place
    return share < 1 ? 1 : share > 100 ? 100 : share;
}
void RankManager::setBeatInfo(int percent, int leaveScore) {
    Preferences::current().setInt(KEY_PERCENT, percent);
    Preferences::current().setInt(KEY_LEFT, leaveScore);
}

// --- The rank list ---

void RankManager::GetGameRank(CallBack_Void callback) {
    // Emptied before the request, so a refused answer leaves no rows of an earlier list.
    mUserInfo = {};
    rankUsersInfo.clear();
    getGameRankCallback = std::move(callback);
    TarnellSDK::getGameRank({this, &RankManager::onGotRankInfo});
}
void TarnellUserInfo::LogShow() const { logDetail("nickName:{} userId:{} rank:{} score:{}", nickName, userId, rank, score); }

std::vector<TarnellUserInfo> TarnellUserInfo::rowsOf(const Json& list) {
    std::vector<TarnellUserInfo> rows;
    for (int i = 0; i < list.size(); ++i) {
        const Json& row = list[i];
        if (!row.has("uid") || !row.has("nickname") || !row.has("score") || !row.has("rank")) {
            logWarning("allRankJson error.");
            break;
        }
        rows.push_back(
            {.nickName = row["nickname"].text(), .userId = row["uid"].text(), .score = row["score"].text(), .rank = intOf(row["rank"].text())});
        rows.back().LogShow();
    }
    return rows;
}

void RankManager::onGotRankInfo(const std::string& data) {
    logDetail("RankManager ----------> onGotRankInfo-----------------> data:{}", data);
    if (data.empty())
        return;
    Json answer;
    if (!Json::read(data, answer))
        logWarning("the rank list can't be read");
    // Any other status skips to the callback, and the caller then finds the list that GetGameRank
    // has emptied.
    if (answer["status"].text() == "1") {
        const Json& list = answer["data"];
        overTime = GetTimeFormatStr(intOf(list["time"].text()));
        userCount = list["count"].text("100000+");
        imageUrl = list["images"].text();
        logDetail("Over Time Seconds:{} Over Time :{} User Count:{}", list["time"].text(), overTime, list["count"].text("count get error."));
        if (const Json& own = list["myrank"]; own.kind == Json::Object)
            mUserInfo = {.nickName = "我", .score = own["score"].text(), .rank = intOf(own["rank"].text()), .mySelf = true};
        else
            SDKManager::channel().SubmitScore(highestScore);  // so that the next list includes the player
        rankUsersInfo = TarnellUserInfo::rowsOf(list["rank"]);
    }
    getGameRankCallback();
}
std::string RankManager::GetTimeFormatStr(int seconds) {
    // 93784 seconds give "1天2时3分"; the remaining 4 seconds are dropped, and less than a minute
    // gives an empty text.
    return seconds < 60 ? "" : textOf("{}天{}时{}分", seconds / 86400, seconds % 86400 / 3600, seconds % 3600 / 60);
}
