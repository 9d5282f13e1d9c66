/*
 * Collects figures about runs, spending, grants, clicks and page changes and hands them to the
 * platform's log class. Each public sender gathers its values, and send() turns them into one
 * record through a fixed series of calls. Spending takes two steps: SaveIntentPayInfo stores the
 * reason, and sendConsumeLog or getExtraData reads it back through LastPayInfo, so the reason has
 * to be saved first. Initialize also listens for item changes, which become consume records
 * without a call from the spender.
 */
#include "game/sdk/LogSender.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/core/PlayerUtils.h"
#include "game/sdk/TarnellSDK.h"
#include <tuple>

Ref<LogSender> LogSender::instance;
void LogSender::describe(Description<LogSender>& d) { d.plain(); }

using enum SDKLogType;
static constexpr const char* KEY_SENT = "dead_log_time";
static constexpr double SAME_PURCHASE = 0.1;  // seconds within which an intent may be used twice without a warning

void LogSender::Initialize() {
    TarnellSDK::initLogFlag({this, &LogSender::onGotInitLog});
    GameEventDispatcher::addListener(this, &LogSender::OnItemCountListener);
}
void LogSender::onGotInitLog(const std::string& text) {
    Json answer;
    if (text.empty())
        return;
    logDetail("onGotInitLog:{}", text);
    if (!Json::read(text, answer))
        return logWarning("解析日志数据发生报错");
    if (answer["status"].text() != "1" || answer["data"].kind != Json::List || !answer["data"].size())
        return;
    // The old flags go only once the reply has proved usable, so an empty, unreadable or refused
    // reply leaves the earlier ones in force. Entry 0 of the list belongs to type 1.
    flags.clear();
    for (int i = 0; i < answer["data"].size(); ++i)
        flags.push_back(intOf(answer["data"][i].text()));
}
bool LogSender::CanSendLog(int type) {
    // Types count from 1 and the vector from 0, so type 5 reads flags[4]. Before a reply has
    // filled the flags, or without an instance, the answer is false for every type.
    return instance && type > 0 && type <= int(instance->flags.size()) && instance->flags[std::size_t(type - 1)] == 1;
}

// --- Why something is spent ---

void LogSender::SaveIntentPayInfo(PayReason reason, int itemId, int itemLevel, int param2, PayPos path, const std::string& extra) {
    PayIntent::save({reason, itemId, itemLevel, param2, path, extra});
}
const PayLogInfo& LogSender::LastPayInfo() { return PayIntent::current().last; }
std::string LogSender::getExtraData() {
    const PayLogInfo& intent = LastPayInfo();
    if (instance) {
        const auto fields = [](const PayLogInfo& of) { return std::tie(of.type, of.itemId, of.level, of.pos, of.path, of.extra, of.time); };
        const double now = Stage::current().interfaceTime, before = std::exchange(instance->usedAt, now);
        // Two uses within 0.1 seconds count as one purchase. A later use of an intent with all the
        // same fields, its time included, suggests that SaveIntentPayInfo was not called in
        // between. The initial usedAt of -1 exempts the first call, and the warning doesn't change
        // the result.
        if (before >= 0 && now - before > SAME_PURCHASE && fields(intent) == fields(instance->usedIntent))
            logWarning("Current log-info equal with last , Are you sure have call SaveIntentPayInfo for this SendLog , please check your code ! ");
        instance->usedIntent = intent;
    }
    // Type 3, item 1001, level 5 and pos 2 in mode 1 on level 12 give "3_1001_5_2_1_12". An extra
    // of "abc" appends "_abc", and an empty one adds no underscore.
    std::string text = textOf("{}_{}_{}_{}_{}_{}", int(intent.type), intent.itemId, intent.level, intent.pos,
                              GameDataManager::getVali(G_DataType::Game_Mode), GameDataManager::getVali(G_DataType::Game_Level));
    return intent.extra.empty() ? text : text + "_" + intent.extra;
}

// One record: its type, a call for each field, and the send.
static void send(SDKLogType type, std::initializer_list<std::pair<const char*, Json>> fields) {
    const PlatformClass log = TarnellSDK::GetSDKJavaClass() ? PlatformClass(PlatformClass::Log) : PlatformClass();
    log.call("initLogT", {int(type)});
    // Each setter has a try of its own, so one that throws is logged and the remaining fields and
    // the final sendLogT still go ahead. The calls to initLogT and sendLogT aren't covered by it.
    for (const auto& [setter, value] : fields)
        try {
            log.call(setter, {value});
        } catch (const std::exception& failure) {
            logError("调用日志方法({}) :: {} 发生了错误。{}", value.kind == Json::Text ? "string" : "int", setter, failure.what());
        }
    log.call("sendLogT", {int(type), "OnSendLogResult"});
}

// --- What the records tell ---

static int levelOf(int itemId) { return itemId < 1 ? -1 : ItemManager::instance->level(itemId); }
// Joins id and level of hero, pet, weapon and mount, then the mode. An id below 1 gets level -1
// from levelOf, so a pet id of 0 reads as "0_-1" and every field keeps its place.
static std::string runIdentity() {
    const int hero = GameDataManager::getCurrentRoleId(), pet = GameDataManager::getCurrentPetId(),
              weapon = GameDataManager::getVali(G_DataType::Weapon_Id);
    const int rider = GameDataManager::getCurrentRiderId(), board = GameDataManager::getCurrentSnowboardId();
    // The mount is the rider, or the snowboard when there is no rider: rider 0 with board 7 gives
    // 7, rider 4 with board 7 gives 4.
    const int mount = rider < 1 && board > 0 ? board : rider;
    return textOf("{}_{}_{}_{}_{}_{}_{}_{}_{}", hero, levelOf(hero), pet, levelOf(pet), weapon, levelOf(weapon), mount, levelOf(mount),
                  GameDataManager::getVali(G_DataType::Game_Mode));
}
static std::string textOfItems(const std::vector<ItemStack>& items) {
    std::string text;
    for (const ItemStack& item : items)
        text += textOf("{}_{},", item.itemId, item.count);
    return text;
}

void LogSender::allowResultLogs() { PlayerUtils::Save(KEY_SENT, 0); }
void LogSender::sendResultLog(bool isSuccess) {
    constexpr int MOST = 30;
    // The count rises before sendPlayLog checks the network, so a result that comes up offline
    // also uses one of the thirty.
    if (const int sent = PlayerUtils::GetInt(KEY_SENT); sent < MOST) {
        PlayerUtils::Save(KEY_SENT, sent + 1);
        sendPlayLog(isSuccess);
    }
}
// The bool overload passes 1 or 0 as the code and SendStartGameLog passes -100, so one record type
// serves both the start and the end of a run.
void LogSender::sendPlayLog(int code) {
    if (!TarnellSDK::IsHaveInternet())
        return;
    Json costs = Json::list();
    for (const Item& item : GameDataManager::getCostItems())
        costs.add(textOf("{}_{}", item.itemId, item.Count()));
    const DynamicData& run = GameDataManager::dynamicData();
    const float distance = run.RunDistance > 0 ? run.RunDistance : GameDataManager::getValf(G_DataType::Distance_Game);
    const auto cell = [](G_DataType type) { return Json(GameDataManager::getVali(type)); };
    logDetail("游戏星级：{}", GameDataManager::getVali(G_DataType::Game_Star));
    send(死亡日志, {{"setDeathHeroId", runIdentity()},
                    {"setDeathScore", cell(G_DataType::Score_Game)},
                    {"setDeathGameStar", cell(G_DataType::Game_Star)},
                    {"setDeathCoinCollection", cell(G_DataType::Coin_Collection)},
                    {"setDeathDistance", int(distance)},
                    {"setDeathRoadName", cell(G_DataType::Game_Level)},
                    {"setDeathRevieveCount", cell(G_DataType::Resurrect_Count)},
                    {"setDeathItemCosts", costs.write()},
                    {"setDeathDiamondNum", ItemManager::instance->count(ItemID::Diamond)},
                    {"setDeathResult", code},
                    {"setDeathItems", ItemManager::instance->GetItemDataString()},
                    {"setDeathGameTime", int(run.RunTime)},
                    {"setDeathPath", cell(G_DataType::游戏难度)}});
}
void LogSender::OnItemCountListener(ItemCountChangeEvent& change) {
    const bool money = change.itemId == ItemID::Diamond || change.itemId == ItemID::Coin;
    // nums is negated, so a change of -50 is reported as a cost of 50. The item -1 makes
    // sendConsumeLog take the item of the saved intent.
    if (money && change.isConsume && change.needSendLog)
        sendConsumeLog(-change.nums, change.itemId, -1);
}
bool LogSender::IsHaveInternet() { return TarnellSDK::IsHaveInternet(); }
int LogSender::CurLevel() { return GameDataManager::CurrentGaming() ? GameDataManager::getVali(G_DataType::Game_Level) : -9999; }
int LogSender::MaxLevel() { return GameDataManager::HasEnterLevelMode() ? ItemManager::instance->count(ItemID::GameLevel) + 1 : 0; }

void LogSender::sendConsumeLog(int cost, int currency, int itemId) {
    if (!IsHaveInternet())
        return;
    const PayLogInfo& intent = LastPayInfo();
    // Several setters carry something other than their name says: setConsumeHeroId gets the
    // spending intent, such as "2_1001_5_0_0_1", setConsumeCardNum the currency's item id,
    // setConsumeDiamondNum the cost in whichever currency, and setConsumeDistance the level, or
    // -9999 outside a run.
    send(消费日志, {{"setConsumeHeroId",
                     textOf("{}_{}_{}_0_0_{}", int(intent.type), intent.itemId, intent.level, GameDataManager::getVali(G_DataType::Game_Mode))},
                    {"setConsumeCardNum", currency},
                    {"setConsumeItemId", itemId < 1 ? intent.itemId : itemId},
                    {"setConsumeDistance", CurLevel()},
                    {"setConsumeDiamondNum", cost},
                    {"setConsumePath", int(intent.path)},
                    {"setConsumeMaxLevel", MaxLevel()}});
}
void LogSender::SendCollectInfo(const std::vector<ItemStack>& items, int type) {
    if (TarnellSDK::IsHaveInternet())
        send(产出日志, {{"setOutPutType", type},
                        {"setOutPutItems", textOfItems(items)},
                        {"setOutPutGamemode", GameDataManager::getVali(G_DataType::Game_Mode)}});
}
void LogSender::SendTmpLog(int type, int level, int, const std::vector<ItemStack>& items) {
    if (TarnellSDK::IsHaveInternet())
        send(临时日志, {{"setSnapItems", textOfItems(items)},
                        {"setSnapType", type},
                        {"setSnapLevel", level},
                        {"setSnapPetId", std::to_string(GameDataManager::getCurrentPetId())}});
}
void LogSender::SendDebugLog(bool page, const std::string& uniqueId, const std::string& param) {
    if (TarnellSDK::IsHaveInternet())
        send(点击日志, {{"setClickHeroId", runIdentity()}, {"setClickId", uniqueId}, {"setClickPage", page ? 103 : 104}, {"setClickParam", param}});
}
void LogSender::SendPageLog(bool isPage, const std::string& from, const std::string& to, const std::string& mark) {
    logDetail("发送界面跳转日志 ： {}__{}__{}", from, to, mark);
    send(页面跳转日志, {{"setPageType", isPage ? 1 : 2}, {"setPageFrom", from}, {"setPageTo", to}, {"setPageRemark", mark}});
}
