/*
 * Takes a request through three steps: decide() picks a status and perhaps a unit, show()
 * registers the caller and hands the unit to the platform, and logRequest() reports the outcome.
 * callMap holds the caller who waits for each unit. His answer comes from the play result, from a
 * timer set by giveUpAfter() or from the next show of the same unit, whichever is first.
 */
#include "game/ads/module/InternalHelper.h"
#include "engine/base/Random.h"
#include "engine/data/Preferences.h"
#include "engine/scene/Stage.h"
#include "game/ads/module/AdModule.h"
#include "game/sdk/ServiceBridge.h"

static constexpr long long BUSY = 3000;                                 // milliseconds after a show in which its kind is refused
static constexpr long long LONGEST_SHOW = 300'000, AFTER_CLOSE = 3000;  // then no result is expected any more

static const AdDetail* unitOf(const EventData& event) { return ads().config.findAdDetail(event.poolType, event.channel, event.unit); }

void InternalHelper::init() {
    LoadEvents& events = ads().events();
    // The play result may still be on its way when an advert closes, so the caller isn't told
    // false at once, but after three more seconds.
    events.CloseEvent.push_back([this](int, const EventData& event) { giveUpAfter(AFTER_CLOSE, unitOf(event)); });
    if (Platform::isTestMode())
        return;
    ads().platform.bridge().setEventObjName(events.node().name);
    ads().helper.LoadADConfig();
}

void InternalHelper::onPlayResult(bool played, const EventData& event) {
    ads().log.logI("播放成功: {}", event.unit);
    answer(unitOf(event), played);
}

bool InternalHelper::VIP() { return Preferences::current().getInt("__ad_vip__") == 1; }
int InternalHelper::getPos(const std::string& plat, const std::string& unit) const {
    const auto found = PosMap.find(plat + "_" + unit);
    return found == PosMap.end() ? 0 : found->second;
}

// An empty control or "all" allows every position, and "none" allows no position. Otherwise it is
// a list: "1,5,7" lets 5 through and refuses 3.
bool InternalHelper::checkCanShowAdEnter(AdType type, int pos) {
    const std::string_view control = ads().config.getPosStr(type);
    if (control.empty() || control == "all" || control == "none")
        return control != "none";
    for (const std::string_view allowed : Parts(control, ','))
        if (intOf(allowed) == pos)
            return true;
    return false;
}

// --- The decision ---

AdStatus InternalHelper::showAd(int position, AdType poolType, bool bottom, const std::string& bgColor, const CallBack_Void_B& callback) {
    Verdict verdict = decide(position, poolType);
    if (verdict.unit) {
        // Written to the unit itself, because IPlat::ToJson() reads both values from there.
        verdict.unit->bottom = bottom;
        verdict.unit->bgColor = bgColor;
        try {
            show(position, poolType, *verdict.unit, callback);
        } catch (const std::exception& error) {
            ads().log.logE("the platform couldn't show an advert: {}", error.what());
            // show() registers the caller before it calls the platform, so he is answered here.
            // The kind stays busy for its three seconds all the same.
            answer(verdict.unit, false);
            verdict = {AdStatus::ERROR, "error", verdict.unit};
        }
    } else
        callback(false);
    logRequest(position, poolType, verdict);
    return verdict.status;
}

// The first check that refuses decides the status and the logged reason. A ready unit is looked up
// last, after all the refusals.
InternalHelper::Verdict InternalHelper::decide(int position, AdType poolType) const {
    const LogHelper& log = ads().log;
    if (!ads().config.HasData())
        return {AdStatus::NO_CONFIG, "no_data"};
    if (playStatusMap.contains(poolType))
        return {AdStatus::PLAYING, "playing"};
    const AdCoverParam* at = ads().config.findConvertParam(position);
    const int plays = at ? AdHelper::GetAdPlayedTimesToDayAtPosition(position) : 0;
    if (at && plays > at->maxPlayTimeOneDay) {
        log.logI("位置{} 今日播放次数已超过上限{} / {}， 不播放广告", position, plays, at->maxPlayTimeOneDay);
        return {AdStatus::PALY_TIMES_LIMIT, "limit"};
    }
    if (poolType == AdType::AD) {
        if (VIP())
            return {AdStatus::VIP, "vip"};
        if (!at) {
            log.logI("位置{} 没有配置高级选项， 不播放插屏", position);
            return {AdStatus::NO_ADVANCE, "no_advance"};
        }
        const int drawn = Random::current().range(1, 101);
        // With a rate of 30, a draw of 30 passes and a draw of 31 is skipped.
        const bool skipped = drawn > at->mPushRate;
        log.logI(skipped ? "位置{} 今日已播放{} / {}次， 概率控制不播放插屏{} -> {}" : "位置{} 今日已播放{} / {}次， 概率通过{} -> {}, 播放插屏",
                 position, plays, at->maxPlayTimeOneDay, drawn, at->mPushRate);
        if (skipped)
            return {AdStatus::RATE_SKIP, "no_rate"};
    }
    // PLAYING also stands for the refusal of a busy kind above; showAd() tells the two apart by
    // the unit.
    if (AdDetail* unit = ads().loading.getReadyAd(poolType))
        return {AdStatus::PLAYING, "play", unit};
    log.logI("no ready");
    return {AdStatus::NO_READY, "no_ready"};
}

void InternalHelper::show(int position, AdType poolType, AdDetail& unit, const CallBack_Void_B& callback) {
    playStatusMap.insert(poolType);
    ads().timers().WaitForMillSeconds(BUSY, [=, this] { playStatusMap.erase(poolType); });
    // Must come before the next line, which would overwrite that caller and leave him without an
    // answer.
    answer(&unit, false);  // to whoever still waits for its last show
    callMap[&unit].callback = callback;
    giveUpAfter(LONGEST_SHOW, &unit);
    PosMap[unit.key()] = position;
    // A banner stays on the ready list. Units of other kinds leave it here if isCN is set, and
    // otherwise in LoaderManager::onPlayResult().
    if (poolType == AdType::Banner)
        ads().banner.doCheckReplace(&unit);
    else if (ads().platform.isCN)
        ads().loading.removeReady(poolType, &unit);
    // Comes last, so that a message sent during this call already finds the caller and the
    // position.
    ads().platform.bridge().ShowAd(position, poolType, unit);
}

void InternalHelper::logRequest(int position, AdType poolType, const Verdict& verdict) {
    const std::string name = textOf("{}Request", advertName(poolType));
    ads().platform.bridge().SendFacebookLog(name, verdict.reason);
    ads().platform.bridge().SendFirebaseLog(name, verdict.reason);
    const auto now = static_cast<long long>(Stage::current().interfaceTime), before = std::exchange(playResultLogMap[poolType], now);
    // Times are cut to whole seconds: requests at 9.1 and 10.9 become 9 and 10 and count as
    // repeated. The time is kept for each pool, but lastSendAction is shared by all of them.
    const bool repeated = (lastSendAction == "playing" || lastSendAction == "no_ready") && now - before <= 1;
    if (verdict.status == AdStatus::NO_CONFIG || verdict.status == AdStatus::NO_ADVANCE || repeated)
        return;
    // Only a view is kept, so each reason must be a string literal, as those in this class are.
    lastSendAction = verdict.reason;
    ads().platform.bridge().SendNimLog(verdict.unit ? verdict.unit->mAdPlat : "", poolType, position, name, verdict.reason);
}

// --- The answer ---

void InternalHelper::answer(const AdDetail* unit, bool played) {
    // The entry is taken out before the callback runs, so the caller can't be answered twice, and
    // a new request made from the callback can register the same unit again. A unit without an
    // entry is ignored.
    if (const auto caller = callMap.extract(unit)) {
        ads().timers().stop(caller.mapped().patience);
        caller.mapped().callback(played);
    }
}

void InternalHelper::giveUpAfter(long long milliseconds, const AdDetail* unit) {
    const auto caller = callMap.find(unit);
    if (caller == callMap.end())
        return;
    // The new wait replaces the old one: a close 20 seconds into a show cuts the remaining 280 to
    // 3. On the first call patience is 0, which matches no timer.
    ads().timers().stop(caller->second.patience);
    caller->second.patience = ads().timers().WaitForMillSeconds(milliseconds, [=, this] { answer(unit, false); });
}
