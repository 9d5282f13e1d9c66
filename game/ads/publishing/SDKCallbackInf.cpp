#include "game/ads/publishing/SDKCallbackInf.h"
#include "engine/base/Logging.h"
#include "engine/data/Json.h"
#include "engine/scene/Description.h"
#include "game/ads/publishing/OrrinSDK.h"
#include "game/ads/publishing/SDKCallback.h"
#include <optional>

static void logMessage(const char* message, const std::string& payload) { logDetail("SDKCallbackInf {}:{}", message, payload); }

static GRewardType rewardType(int typeId, int itemId) {
    using enum GRewardType;
    switch (typeId) {
    case 1: return 添加物品;
    case 2: return 升级物品;
    case 3: return itemId == 1 ? 解锁到指定关卡 : itemId == 0 ? 解锁后面关卡 : itemId == -1 ? 开启全关卡 : 添加物品;
    default: return 类型未知;
    }
}

// Null, and a log line, if the payload is no integer.
static std::optional<int> numberIn(const char* message, const std::string& payload) {
    logMessage(message, payload);
    if (intOf(payload, 0) == intOf(payload, 1))
        return intOf(payload);
    logWarning("{} needs a number", message);
    return {};
}

void SDKCallbackInf::onMailCountChanged(const std::string& count) {
    if (const std::optional<int> number = numberIn("onMailCountChanged", count); number && callback)
        callback->OnMailCountChanged(*number);
}
void SDKCallbackInf::UseUIMode(const std::string& modeId) {
    if (const std::optional<int> number = numberIn("UseUIMode", modeId); number && callback)
        callback->UseUIMode(*number);
}
void SDKCallbackInf::jumpPage(const std::string& page) {
    logMessage("jumpPage ", " " + page);
    if (callback)
        callback->JumpPage(page);
}
void SDKCallbackInf::commonMethod(const std::string& payload) {
    if (Json call; Json::read(payload, call))
        logDetail("commonMethod:{},{}", call["method"].text(), call["param"].text());
}

void SDKCallbackInf::giveUserReward(const std::string& payload) {
    logMessage("giveUserReward", payload);
    Json reply;
    if (!payload.empty() && (!Json::read(payload, reply) || reply.kind != Json::Object))
        return logDetail("解析出来的数据 = ");
    if (payload.empty() || reply["status"].text() == "0")
        return;
    std::vector<GRewardItem> items;
    for (int i = 0; i < reply["data"].size(); ++i) {
        const std::vector<int> parts = Parts(reply["data"][i].text(), '_').ints();  // type, item, count
        if (parts.size() < 3)
            return logInfo("a reward lacks its type, item or count");
        items.push_back({parts[1], parts[2], parts[0], rewardType(parts[0], parts[1])});
    }
    if (callback)
        callback->OnGotServerData(payload, items);
}

void SDKCallbackInf::reduceUserItems(const std::string& payload) {
    logMessage("reduceUserItems", payload);
    if (const std::vector<int> parts = Parts(payload, '_').ints(); parts.size() >= 2 && callback)
        callback->OnGotServerData(payload, {{parts[0], parts[1], 0, GRewardType::消耗物品}});
}

void SDKCallbackInf::onGotCDKey(const std::string& payload) {
    logMessage("onGotCDKey", payload);
    if (Json reply; Json::read(payload, reply) && reply.kind == Json::Object && reply["status"].text() != "0")
        giveUserReward(payload);
    else if (callback)
        callback->ShowTips("Invalid Code");
}

void SDKCallbackInf::onGotPackListData(const std::string& payload) {
    logMessage("onGotPackListData", payload);
    OrrinSDK& sdk = *OrrinSDK::instance;
    if (!payload.empty())
        sdk.serverControlData = payload;
    Json package;
    Json::read(payload, package);
    const Json& parameters = package["param"];
    for (int i = 0; parameters.kind == Json::Object && i < parameters.size(); ++i) {
        const Json& value = parameters[i];
        const std::string text = value.kind == Json::Object || value.kind == Json::List ? value.write() : value.text();
        if (text.empty())
            continue;
        sdk.serverDynamicData[parameters.keyAt(i)] = text;
        logDetail("{} => {}", parameters.keyAt(i), text);
    }
    if (sdk._onGotPackageListDataEvent)
        logDetail("call event");
    sdk._onGotPackageListDataEvent(payload);
}

void SDKCallbackInf::describe(Description<SDKCallbackInf>& d) {
    MESSAGES(d, onMailCountChanged, giveUserReward, reduceUserItems, commonMethod, onGotPackListData, onGotCDKey, jumpPage, UseUIMode);
}
