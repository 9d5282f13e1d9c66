#pragma once
#include "engine/scene/Component.h"
#include "game/core/ItemManager.h"
#include "game/core/PayLogInfo.h"
#include "game/sdk/ServiceBridge.h"

struct ItemCountChangeEvent;

enum class SDKLogType { 死亡日志 = 1, 消费日志, 产出日志 = 5, 临时日志, 点击日志, 页面跳转日志, 界面展示日志 = 10 };

// Sends analytics to the publisher's log service: runs, spending, gifts, pages, clicks. Every static method may be
// called at any time. Without the service nothing is sent, and without a network only page changes are.
//
//     LogSender::SaveIntentPayInfo(PayReason::Buy, itemId, -1, -1, PayPos::商店界面);   // before spending, so that its record has the reason
//     LogSender::SendPageLog(true, "关卡选择界面", "商店界面");
class LogSender : public Component {
public:
    static Ref<LogSender> instance;
    static void SaveIntentPayInfo(PayReason reason, int itemId, int itemLevel, int param2, PayPos path, const std::string& extra = {});
    static const PayLogInfo& LastPayInfo();
    static std::string getExtraData();  // the same as one text

    static void sendPlayLog(bool isSuccess) { sendPlayLog(int(isSuccess)); }  // a run has ended
    static void sendPlayLog(int code);
    static void sendResultLog(bool isSuccess);  // the same, for the first thirty results after allowResultLogs()
    static void allowResultLogs();              // whenever the title is made
    static void SendStartGameLog() { sendPlayLog(-100); }
    static void SendCollectInfo(const ItemStack& item, int type) { SendCollectInfo(std::vector<ItemStack>{item}, type); }  // goods were granted
    static void SendCollectInfo(const std::vector<ItemStack>& items, int type);
    static void SendTmpLog(int type, int level = -1, int getPetId = -1, const std::vector<ItemStack>& items = {});
    static void SendDebugLog(bool page, const std::string& uniqueId, const std::string& param);
    static void SendPageLog(bool isPage, const std::string& from, const std::string& to,
                            const std::string& mark = {});  // isPage: `to` is a page, not a button
    static void OnPageChangeEvent(const std::string& from, const std::string& to, const std::string& mark) { SendPageLog(true, from, to, mark); }
    static void sendConsumeLog(int cost, int currency, int itemId);  // an item below 1 stands for that of the last SaveIntentPayInfo
    static bool IsHaveInternet();
    static int CurLevel();             // the cell Game_Level during a run, else −9999
    static int MaxLevel();             // the furthest level; 0 before the first
    static bool CanSendLog(int type);  // the service wants logs of that type

    void Initialize();  // by TarnellManager
    void onGotInitLog(const std::string& text);
    void OnItemCountListener(ItemCountChangeEvent& change);
    void created() override { instance = this; }
    static void describe(Description<LogSender>& d);

private:
    PayLogInfo usedIntent;   // by the last getExtraData()
    double usedAt = -1;      // seconds; below 0: never
    std::vector<int> flags;  // of the types from 1
};
