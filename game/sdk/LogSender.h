#pragma once
#include "engine/scene/Component.h"
#include "game/core/ItemManager.h"
#include "game/core/PayLogInfo.h"
#include "game/sdk/ServiceBridge.h"
struct ItemCountChangeEvent;

// Tells the publisher's log service what happens: runs, spendings, gifts, pages, clicks. Every static
// operation may be called at any time; without the service nothing is sent.
//
//     LogSender::SaveIntentPayInfo(PayReason::Buy, itemId, -1, -1, PayPos::商店界面);   // before a spending; the log of it tells why
//     LogSender::SendPageLog(true, "关卡选择界面", "商店界面", "");
class LogSender : public Component {
public:
    static void SaveIntentPayInfo(PayReason reason, int itemId, int itemLevel, int param2, PayPos path, const std::string& extra = {});
    static void sendPlayLog(bool isSuccess) { sendPlayLog(isSuccess ? 1 : 0); }        // a run has ended
    static void sendPlayLog(int code);
    static void SendStartGameLog() { sendPlayLog(-100); }
    static void SendCollectInfo(ItemStack item, int type);                             // goods were granted
    static void SendCollectInfo(const std::vector<ItemStack>& items, int type);
    static void SendTmpLog(int type, int level = -1, int getPetId = -1, const std::vector<ItemStack>& items = {});
    static void SendDebugLog(bool page, const std::string& uniqueId, const std::string& param);
    static void SendPageLog(bool isPage, const std::string& from, const std::string& to, const std::string& mark);
    static void OnPageChangeEvent(const std::string& from, const std::string& to, const std::string& mark) { SendPageLog(true, from, to, mark); }
    static bool CanSendLog(int type);
    static std::string getExtraData();             // the intent as one text
    static PayLogInfo& LastPayInfo();

    void Initialize();                             // by TarnellManager
    void onGotInitLog(const std::string& text);
    void OnSendLogResult(const std::string&) {}
    void OnItemCountListener(ItemCountChangeEvent& change);
    void removed() override;
    static void describe(Description<LogSender>& d);
private:
    PlatformClass service;
};
