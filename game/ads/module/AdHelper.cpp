/*
 * Gets the advert configuration and turns it into pools, units and positions, then starts the
 * loader. LoadADConfig asks the platform and sets a timer; either leads to onReply, which takes
 * the reply, the stored copy or the default, or asks again later. The clock must be set and the
 * store loaded before parsing, because units without plays left today are sorted out there. The
 * counts live in the store under keys that contain the day.
 */
#include "game/ads/module/AdHelper.h"
#include "engine/data/Json.h"
#include "game/ads/module/AdModule.h"
#include "game/ads/module/VexAdsAPI.h"
#include "game/core/PlayerUtils.h"
#include <limits>

static constexpr const char* LAST_REPLY = "ad_config_cache_pre";  // stored scrambled: it holds the networks' keys
static constexpr int MOST_REQUESTS = 3;
static constexpr long long RETRY_AFTER = 30'000, PATIENCE = 30'000;  // milliseconds
static constexpr std::size_t UNIT_FIELDS = 7;

// --- The request ---

void AdHelper::LoadADConfig() {
    // With a silent server and no fallback, requests go out at 0, 60 and 120 seconds, since each
    // waits 30 for the answer and 30 more before the next; the fourth call, at 180, gives up.
    if (mAdReloadTimes >= MOST_REQUESTS) {
        ads().log.logI("广告配置重复请求3次， 不再重复请求");
        ads().platform.bridge().SendNimLog("AdConfig", AdType::Null, 0, "empty", "");
        return ads().platform.bridge().SendFirebaseLog("AdConfigFail", "");
    }
    ++mAdReloadTimes;
    ads().log.logI("开始加载广告配置");
    // Set before the request, so that a reply arriving within the call finds this timer to stop.
    patience = ads().timers().WaitForMillSeconds(PATIENCE, [this] { onReply(""); });
    // The answer may come when the module is gone, so the reference is tested before use.
    ads().platform.bridge().GetAdConfig([module = AdModule::instance](const std::string& reply) {
        if (module)
            module->helper.onReply(reply);
    });
}

std::string AdHelper::fallback() {
    std::string text = ScrambledValues::GetString(LAST_REPLY);
    ads().log.logI("缓存中读取到配置:{} bytes", text.size());
    if (!text.empty())
        return text;
    text = ads().platform.bridge().GetDefaultAdConfig();
    ads().log.logI("本地默认配置:{} bytes", text.size());
    if (!text.empty())
        ads().platform.bridge().SendFirebaseLog("AdConfigCache", "");
    return text;
}

void AdHelper::onReply(const std::string& reply) {
    ads().timers().stop(patience);
    Json answer;
    // Being readable is not enough: only an object counts as fresh and replaces the stored answer.
    const bool fresh = !reply.empty() && Json::read(reply, answer) && answer.kind == Json::Object;
    if (fresh)  // also one that switches adverts off, which then holds for starts without the server, too
        ScrambledValues::Save(LAST_REPLY, reply);
    if (ads().config.HasData())
        return;  // a late answer, after the fallback was taken: it holds from the next start on
    ads().log.logI("从服务器获取到广告配置数据: {} bytes", reply.size());
    if (!fresh && !reply.empty()) {
        ads().log.logE("解析广告配置报错: {}", "the reply is no JSON object");
        ads().platform.bridge().SendFirebaseLog("AdConfigEx", "");
        ads().platform.bridge().SendNimLog("AdConfig", AdType::Null, 0, "e1:no JSON", "");
    }
    // After a fresh reply fallback is not called and the answer stays as parsed above; otherwise
    // it is filled from the stored copy or the default.
    if (!fresh && !Json::read(fallback(), answer)) {
        ads().log.logI("没有获取到广告控制参数， 间隔30秒重新请求");
        ads().timers().WaitForMillSeconds(RETRY_AFTER, [this] { LoadADConfig(); });
        return;
    }
    ads().platform.bridge().SendFirebaseLog("AdConfigSuccess", "");
    if (intOf(answer["status"].text()) != 1)
        return;
    // A stored answer carries the time of an earlier reply, which would put the clock back and
    // bring up the counts of a past day.
    if (DateTime theirs; fresh && DateTime::read(answer["dt"].text(), theirs))
        VexAdsAPI::setNow(theirs);
    ads().store.load();
    ParseADConfig(answer);
}

// --- Parsing ---

static int integer(const Json& value, int otherwise) { return intOf(value.text(), otherwise); }
// Anything but a list counts as empty, so a missing or malformed one is passed over by the loops.
static int lengthOf(const Json& list) { return list.kind == Json::List ? list.size() : 0; }

void AdHelper::ParseADConfig(const Json& retJson) {
    constexpr int NO_SITE = std::numeric_limits<int>::min();
    // Positions may be 0 or negative, so the smallest int marks an entry without a readable site.
    for (int i = 0; i < lengthOf(retJson["coverParam"]); ++i)
        if (const Json& at = retJson["coverParam"][i]; integer(at["site"], NO_SITE) != NO_SITE)
            ads().config.addConvertItem({integer(at["site"], 0), integer(at["rate"], 0), integer(at["limit"], 0)});
    ads().store.SetInt(ILoader::RESET_DELAY, integer(retJson["resetDelay"], ILoader::USUAL_RESET_DELAY));
    if (lengthOf(retJson["data"]) == 0)
        return;
    for (int i = 0; i < retJson["data"].size(); ++i)
        parsePool(retJson["data"][i]);
    ads().config.sort();
    if (ads().config.HasData())  // Else a later reply is still parsed, and the loader must start only once.
        ads().loading.startInit();
}

void AdHelper::parsePool(const Json& data) {
    const AdType pool = AdType(integer(data["pool_type"], -1));
    if (pool < AdType::AD || pool > AdType::FloatIcon)
        return ads().log.logI("广告类型下发错误[{}]", int(pool));
    if (data["ad_detail"].kind != Json::List)
        return ads().log.logI("广告详情下发为空");
    // A setting that is absent or unreadable takes USUAL_SIZE; each is stored under a key for its
    // own pool.
    for (const auto& [key, setting] : {std::pair("retryTimes", ILoader::RETRIES), {"batchSize", ILoader::BATCH}, {"cacheSize", ILoader::CACHE}})
        ads().store.SetInt(ILoader::keyOf(setting, pool), integer(data[key], ILoader::USUAL_SIZE));

    std::vector<AdDetail> units;
    for (int i = 0; i < data["ad_detail"].size(); ++i)
        if (std::optional<AdDetail> unit = parseUnit(data["ad_detail"][i].text(), i)) {
            unit->mPoolType = pool;
            // With a limit of 5 and 5 plays today, 5 < 5 fails: the unit goes to the used-up ones
            // and not into the pool.
            if (isPushItemHasPlayTimeToday(*unit)) {
                units.push_back(*unit);
                continue;
            }
            ads().log.logI("{}   ==>已经没有播放的次数了, 不添加到缓存池", unit->ToString());
            ads().config.addUsedUp(*unit);
        }
    ads().config.addAdPoolDatas(pool, units, trimmed(data["pos_control"].text()));
}

// "platform|app id|app key|unit|kind|plays a day|eCPM". The log names a unit by its index, since its text holds a key.
std::optional<AdDetail> AdHelper::parseUnit(const std::string& text, int index) {
    const LogHelper& log = ads().log;
    // For example, "net|a1|k1|u1|1|20|3.5" gives a limit of 20 plays and an eCPM of 3.5.
    std::vector<std::string> fields;
    for (const std::string_view field : Parts(text, '|'))
        fields.emplace_back(trimmed(field));
    // The size is tested before fields[4] is read. The chain below keeps the same order, so a
    // short text is rejected before a single field is touched.
    const AdType kind = AdType(fields.size() >= UNIT_FIELDS ? intOf(fields[4], -1) : -1);
    if (text.empty())
        log.logI("广告详情为空: {}", index);
    else if (fields.size() < UNIT_FIELDS)
        log.logI("广告详情格式不正确: {}, 分割长度小于[7]", index);
    else if (fields[0].empty())
        log.logI("平台名称不能为空字符");
    else if (kind == AdType::Null)
        log.logI("指定广告类型不正确： {}", fields[4]);
    else if (!ads().platform.bridge().HasAdType(fields[0], kind))
        log.logI("没有实现的广告： [{}, {}]", fields[0], kindName(kind));
    else
        return AdDetail{fields[0], floatOf(fields[6]), intOf(fields[5]), kind, fields[1], fields[2], fields[3]};
    return {};
}

// --- Today's plays ---

static std::string positionKey(int position) { return textOf("position_{}_{}", position, AdHelper::GetDayKey()); }

// Both kinds of counter key contain this text, so a new day counts under new keys and needs no
// reset.
std::string AdHelper::GetDayKey() { return VexAdsAPI::Now().dayText(); }
// Units that agree in kind, app ID and unit ID share one count, even when they stand in different
// pools.
std::string AdHelper::GetUniqueKey(const AdDetail& unit) {
    return textOf("{}_pushitem_{}_{}_{}", GetDayKey(), kindName(unit.mAdUnitType), unit.mAdAppID, unit.mAdUnitID);
}
int AdHelper::GetPushItemAlreadyPlayTimesToday(const AdDetail& unit) { return ads().store.GetInt(GetUniqueKey(unit)); }
// Changes the store only; AdModule has it saved in its late step.
void AdHelper::AddPushItemAlreadyPlayTimesToday(const AdDetail& unit) { ads().store.increase(GetUniqueKey(unit)); }
int AdHelper::GetAdPlayedTimesToDayAtPosition(int position) { return ads().store.GetInt(positionKey(position)); }
void AdHelper::AddAdPlayedTimesToDayAtPosition(int position) { ads().store.increase(positionKey(position)); }
