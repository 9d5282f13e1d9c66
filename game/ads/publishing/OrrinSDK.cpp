/*
 * Starts the publishing SDK and passes adverts, run records and promotion requests on to the parts
 * that handle them. Init stores the callback object first and then creates the platform and user
 * parts, which the static methods check before use. In test mode those parts stay null, so records
 * are skipped, the country is empty and adverts succeed at once.
 */
#include "game/ads/publishing/OrrinSDK.h"
#include "engine/base/Logging.h"
#include "engine/data/Preferences.h"
#include "engine/scene/Description.h"
#include "game/ads/module/VexAdsAPI.h"
#include "game/ads/publishing/GameShowData.h"
#include "game/ads/publishing/OrrinControl.h"
#include "game/ads/publishing/SDKCallback.h"
#include "game/ads/publishing/SDKCallbackInf.h"
#include "game/ads/publishing/User.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/TarnellSDK.h"

static constexpr const char* FIRST_DAY = "first_open_day_";
static constexpr int RUN_RESULT = 1;       // a type of log
static constexpr int GAME_STARTED = -100;  // in place of a run's result

static bool isTest() { return OrrinSDK::instance && OrrinSDK::instance->test; }

// Constructor and destructor are defined here because the unique_ptr members need the complete
// types, which the header only declares.
OrrinSDK::OrrinSDK() = default;
OrrinSDK::~OrrinSDK() = default;

void OrrinSDK::Init(std::unique_ptr<SDKCallback> callback) {
    logDetail("Init OrrinSDK");
    // mInf doubles as the mark that Init has run. Without the component the callback object is
    // simply dropped.
    if (!instance || instance->mInf)
        return;
    instance->mInf = callback ? std::move(callback) : std::make_unique<DefaultSDKCallback>();
    // Written only while empty, so later starts keep the first day, such as 2024_3_7, without
    // leading zeros.
    if (const DateTime now = Clock::now(); Preferences::current().getText(FIRST_DAY).empty())
        Preferences::current().setText(FIRST_DAY, textOf("{}_{}_{}", now.year(), now.month(), now.day()));
    try {
        if (!isTest())
            instance->startParts();
    } catch (const std::exception& error) {
        // The game goes on without the parts that weren't created. mInf stays set, so a further
        // Init doesn't try again.
        logWarning("Init OrrinSDK Fail:{}", error.what());
    }
}

void OrrinSDK::startParts() {
    platform = std::make_unique<OrrinControl>();
    // The platform part must exist first, because User is built on its mUser.
    user = std::make_unique<User>(*platform->mUser);
    user->Init(node());
    if (platform->mLog)
        platform->mLog->Init();
    Push::Init();
}

bool OrrinSDK::checkCanDisplayVideoEnter(int position) { return isTest() || VexAdsAPI::checkCanShowEnter(AdType::Video, position); }

bool OrrinSDK::ShowAdAndVideo(int position, Result resultCB) {
    if (!isTest())
        return Push::ShowAdAndVideo(position, resultCB);
    resultCB(true, Push::kindAt(position), AdPlayResultCode::未知, 0);
    return true;
}

// Uses the run record with a code of its own: -1 for revivals, distance and score, 0 for time and
// coins.
void OrrinSDK::SendStartGameLog() { SendPlayLog(GAME_STARTED, -1, -1, -1, 0, 0); }
void OrrinSDK::SendPlayLog(int code, int revieveCount, float distance, float score, int gameTimeSeconds, int coinCollection) {
    if (!instance || !instance->platform || !instance->platform->mLog)
        return;
    const ILog& record = *instance->platform->mLog;
    record.InitLog(RUN_RESULT);
    // The casts drop the fraction: a score of 12.9 is sent as 12.
    record.SetDeathScore(int(score));
    record.SetDeathDistance(int(distance));
    // mInf is set here, since Init fills it before it creates the platform part.
    record.SetDeathRoadName(instance->mInf->GetGameLevel(false));
    record.SetDeathRevieveCount(revieveCount);
    record.SetDeathCoinCollection(coinCollection);
    record.SetDeathGameTime(gameTimeSeconds);
    record.SetDeathResult(code);
    record.SendLog(RUN_RESULT);
}

void OrrinSDK::GetGamePromotionData(bool isOnlyForOne, int position, const ::Callback<const std::vector<GameShowData>*>& callback) {
    logDetail("GetGamePromotionData");
    const Json list = TarnellSDK::GetSDKJavaClass().call("getGamePromotionData", {position});
    std::vector<GameShowData> games;
    // With isOnlyForOne the loop ends after the first entry, however long the list is.
    for (int i = 0; i < list.size() && (i == 0 || !isOnlyForOne); ++i) {
        const Json& game = list[i];
        const std::string address = game["downloadUrl"].text();
        // The address is captured by value, because the tap may come long after list is gone.
        games.push_back({game["id"].integer(), game["title"].text(), game["description"].text(), address, game["icon"].text(), game["img"].text(),
                         game["banner"].text(), [address](int) { DeviceServices::openAddress(address); }});
    }
    // The vector is local, so the pointer is valid only during the callback; a receiver that needs
    // the games later must copy them.
    callback(list ? &games : nullptr);
}
void OrrinSDK::SendGamePromotionLog(int position, int adId) { TarnellSDK::GetSDKJavaClass().call("sendGamePromotionLog", {position, adId}); }

std::string OrrinSDK::getCountryCode() { return instance && instance->user ? instance->user->getCountry() : ""; }
int OrrinSDK::getNeverReadMailNum() { return instance && instance->user ? instance->user->getNeverReadMailNum() : 0; }

// Depends on the user part, so it is null in test mode as well.
Ref<SDKCallbackInf> OrrinSDK::receiver() { return instance && instance->user ? instance->user->getInf() : nullptr; }

void OrrinSDK::describe(Description<OrrinSDK>& d) { FIELDS(d, test); }
