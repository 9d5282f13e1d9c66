#pragma once
#include "engine/data/Table.h"
#include "engine/draw/Image.h"
#include "game/activities/rules/UIChannelActivityManager.h"
#include "game/pets/rules/OpenEggConfig.h"
#include "game/ui/GameScreen.h"
#include <map>

class RowList;
class UIChannelActivityItem;
struct NewDayEvent;
struct PayConfigItem;

enum class ConnectingState { None, GettingActivityConfig, DownLoadingActivityImages, DownLoadingLuckyImages };
enum class RefreshType { BeginConnect, ConnectSuccess, ConnectFailed };

// The activities of the distribution channel: the ten-draw, the wheel and a link to more. At each opening it waits for
// the server's list and its pictures; if a step fails or takes too long, it shows the packaged list instead.
class UIChannelActivityMainPanel : public GameScreen<UIChannelActivityMainPanel> {
public:
    static constexpr const char* Name = "UIChannelActivityMainPanel";

    static void Show(bool forceToLucky);  // true: goes on to the wheel as soon as the list has come
    void OnGetActivityConfig(const std::string& result);
    void RefreshPage(RefreshType refreshType);
    void RefreshActivitys(const UIChannelActivityManager::Activities& configDict, RefreshType refreshType);
    void DoConnectSuccess();
    void DoConnectFailed();
    static bool isActivityOpen();  // now lies within the wheel's dates

    // The time-outs of the three steps
    void CancelGetActivityConfig();
    void CancelGetActivityImages();
    void CancelGetLuckyImages();

    void OnOpenLuckyActivity();
    void OnOpenMoreActivity();
    void OnClose() override;  // refused while it connects

    // The ten-draw. Its request stays, so that the result screen's buttons can repeat it.
    void OnOpenShiLianChou();
    void doPetShiLianChou();
    void doWeapenShiLianChou();
    void OnGetEgg(bool force);  // `force`: a price in money counts as paid
    void Retry(bool force) { OnGetEgg(force); }

    void setUp() override;
    void refresh() override;  // the ten-draw's price
    void removed() override;
    static void describe(Description<UIChannelActivityMainPanel>& d);

private:
    void onNewDay(NewDayEvent&);
    void beginStep(ConnectingState step, void (UIChannelActivityMainPanel::*timeOut)());
    void prepareWheel();
    static std::string tenDrawPrice();
    Routine GetActivityImages();
    void showEntry(UIChannelActivityItem& entry, const ChannelActivityConfig& activity, bool pointsAtWheel);
    void OpenEgg(Row<PayConfigItem> configSuper, int eggId);

    Ref<RowList> column;
    Ref<Node> connecting;
    float ConnectMaxTime = 10;  // seconds for each step
    ConnectingState curConnectingState = ConnectingState::None;
    RefreshType curType = RefreshType::BeginConnect;
    bool forceToLuckyPanel = false;
    std::string moreUrl;
    UIChannelActivityManager::Activities curChannelActivityConfigDict;
    UIChannelActivityManager::Wheel LuckyWheelConfigDict;
    std::map<int, Image> DownLoadedActivityImageDict;  // by the type of activity
    OpenEggParam param;
};
