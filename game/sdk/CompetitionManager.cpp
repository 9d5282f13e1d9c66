#include "game/sdk/CompetitionManager.h"
#include "engine/base/Fault.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/sdk/SDKUtils.h"
#include "game/sdk/TarnellManager.h"
#include "game/sdk/TarnellSDK.h"
#include <cmath>

static constexpr const char* CHAMPIONSHIP = "Zhengbasai";

bool CompetitionData::readHead(const Json& data) {
    if (!SDKUtils::isWhole(data["time"]) || !data["id"] || !data["images"] || !data["title"])
        return false;
    overTime = intOf(data["time"].text());
    id = data["id"].text();
    imgURL = data["images"].text();
    title = data["title"].text();
    return true;
}

bool CompetitionData::readRanks(const Json& data) {
    const Json &own = data["myrank"], &rows = data["rank"];
    if (!own || !rows)
        return false;
    if (own.kind == Json::Object && own.size() > 0) {
        logDetail("myrank is not false.");
        mRankInfo = TarnellUserInfo{.score = own["score"].text(), .rank = intOf(own["rank"].text()), .mySelf = true};
    }
    if (rows.kind == Json::List && rows.size() > 0)
        otherRankInfos = TarnellUserInfo::rowsOf(rows);
    return true;
}

void CompetitionManager::created() { GameEventDispatcher::addListener(this, &CompetitionManager::onAccountCancelled); }
CompetitionManager& CompetitionManager::Instance() {
    Node& services = TarnellManager::instance ? TarnellManager::instance->node() : Stage::current().root();
    const Ref<CompetitionManager> known = services.component<CompetitionManager>();
    return known ? *known : *services.add<CompetitionManager>();
}

void CompetitionManager::getCompetitionData(GetCompetitionDataCallback callback) {
    if (!callback)
        return;
    onFetched = std::move(callback);
    logDetail("getCompetitionData");
    TarnellSDK::GetSDKJavaClass().call("getZhengBaiSaiT", {CHAMPIONSHIP, "onGotCompetitionData"});
}

void CompetitionManager::addCompetitionData(GetCompetitionDataCallback callback, float expAdd, float petAdd, float vipAdd, Json param) {
    onUploaded = std::move(callback);
    const float score = float(GameDataManager::getVali(G_DataType::Score_Game));
    const DynamicData& run = GameDataManager::dynamicData();
    const std::pair<const char*, Json> record[] = {{"baseScore", score},
                                                   {"expAdd", expAdd},
                                                   {"petAdd", petAdd},
                                                   {"vipAdd", vipAdd},
                                                   {"distance", run.RunDistance},
                                                   {"totalScore", (long long)std::floor((expAdd + 1 + petAdd + vipAdd) * score)},
                                                   {"totalTime", int(run.RunTime)}};
    for (const auto& [key, value] : record) {
        require(!param[key], "the caller of a championship upload leaves the key %s to it", key);
        param.set(key, value);
    }
    logDetail("addCompetitionData");
    TarnellSDK::GetSDKJavaClass().call("addScoreT", {param.write(), CHAMPIONSHIP, "onGotRankDataAfterUpload"});
}

void CompetitionManager::onGotCompetitionData(const std::string& text) {
    logDetail("onGotCompetitionData");
    parseCompetitionData(text, false, onFetched);
}
void CompetitionManager::onGotRankDataAfterUpload(const std::string& text) {
    logDetail("onGotRankDataAfterUpload");
    parseCompetitionData(text, true, onUploaded);
}

// A damaged reply counts as a failure, too: the screen that asked must not be left waiting.
void CompetitionManager::parseCompetitionData(const std::string& text, bool rankOnly, const GetCompetitionDataCallback& callback) {
    Json reply;
    if (!Json::read(text, reply) || reply["status"].text() != "1")
        return callback(nullptr);
    competitionData.serverData = text;
    const Json& data = reply["data"];
    if ((!rankOnly && !competitionData.readHead(data)) || !competitionData.readRanks(data))
        return callback(nullptr);
    if (competitionData.otherRankInfos.empty())
        logDetail("competitionData.otherRankInfos null");
    else
        logDetail("competitionData.otherRankInfos : {}", competitionData.otherRankInfos.size());
    callback(&competitionData);
}

void CompetitionManager::describe(Description<CompetitionManager>& d) { MESSAGES(d, onGotCompetitionData, onGotRankDataAfterUpload); }
