#pragma once
#include "engine/data/Json.h"
#include "engine/scene/Component.h"
#include "game/core/Callback.h"
#include "game/sdk/RankManager.h"
#include <optional>
struct AccountCancelledEvent;

// A championship as the server last described it. Fields that a reply doesn't carry keep their earlier values.
struct CompetitionData {
    std::string id, title, imgURL;
    int overTime = 0;                             // seconds left
    std::vector<TarnellUserInfo> otherRankInfos;  // in the reply's order
    std::optional<TarnellUserInfo> mRankInfo;     // the player's own row; empty until he is ranked
    std::string serverData;                       // the last good reply, for callers that read more of it

    // Read the parts of a reply's "data". They return false, and change nothing, if a key is missing or unreadable.
    bool readHead(const Json& data);
    bool readRanks(const Json& data);
};

// Gets null if the fetch or upload has failed.
using GetCompetitionDataCallback = Callback<const CompetitionData*>;

// Fetches the championship that the server runs, and uploads scores to it. Without the services the callbacks are never
// called. Only one fetch and one upload can be pending; a new request replaces the old one.
class CompetitionManager : public Component {
public:
    static CompetitionManager& Instance();  // added to the services' node at first use

    void getCompetitionData(GetCompetitionDataCallback callback);
    // Uploads the run's score with its bonuses, which are shares of 1. `param` holds further keys for the server.
    void addCompetitionData(GetCompetitionDataCallback callback, float expAdd, float petAdd, float vipAdd, Json param = {});

    // Messages of the services
    void onGotCompetitionData(const std::string& text);
    void onGotRankDataAfterUpload(const std::string& text);

    void created() override;
    static void describe(Description<CompetitionManager>& d);

private:
    void onAccountCancelled(AccountCancelledEvent&) { competitionData = {}; }
    void parseCompetitionData(const std::string& text, bool rankOnly, const GetCompetitionDataCallback& callback);

    CompetitionData competitionData;
    GetCompetitionDataCallback onFetched, onUploaded;
};
