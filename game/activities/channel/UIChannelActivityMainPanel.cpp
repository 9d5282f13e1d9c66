#include "game/activities/channel/UIChannelActivityMainPanel.h"
#include "engine/base/Clock.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/TextureWidget.h"
#include "game/activities/channel/UIChannelActivityItem.h"
#include "game/activities/channel/UIChannelActivityLuckyPanel.h"
#include "game/activities/rules/ChannelActivityConfig.h"
#include "game/activities/rules/ImageCache.h"
#include "game/core/GameEvents.h"
#include "game/core/Tips.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/Depth.h"
#include "game/ui/UIManager.h"
#include "game/ui/kit/RowList.h"

using Store = UIChannelActivityManager;
using enum ConnectingState;

static constexpr float PREPARE_AFTER = 0.5f;  // seconds
static constexpr std::string_view DefaultTexturePath = "Texture/ChannelActivity/";

// --- Connecting ---

void UIChannelActivityMainPanel::Show(bool forceToLucky) {
    if (!open(max(Depth::Page, isOpen() ? Depth::onTop(0) : Depth::onTop(10))))
        return;
    instance->forceToLuckyPanel = forceToLucky;
    instance->RefreshPage(RefreshType::BeginConnect);
}
void UIChannelActivityMainPanel::setUp() { GameEventDispatcher::addListener(this, &UIChannelActivityMainPanel::onNewDay); }
// The list that it has says what is left of yesterday's spins. A tap on the packaged one connects anyway.
void UIChannelActivityMainPanel::onNewDay(NewDayEvent&) {
    if (inPlay() && curType == RefreshType::ConnectSuccess)
        RefreshPage(RefreshType::BeginConnect);
}

void UIChannelActivityMainPanel::RefreshPage(RefreshType refreshType) {
    curType = refreshType;
    const bool begins = refreshType == RefreshType::BeginConnect;
    column->node().setActive(!begins);
    connecting->setActive(begins);
    if (refreshType == RefreshType::ConnectSuccess)
        return RefreshActivitys(curChannelActivityConfigDict, refreshType);
    endRoutines();
    Store::instance->stopFetching();
    if (!begins)
        return RefreshActivitys(Store::instance->ChannelActivityDefaultConfigDict(), refreshType);
    curChannelActivityConfigDict.clear();
    DownLoadedActivityImageDict.clear();
    beginStep(GettingActivityConfig, &UIChannelActivityMainPanel::CancelGetActivityConfig);
    TarnellSDK::getChannelActivities({this, &UIChannelActivityMainPanel::OnGetActivityConfig});
}

// The platform may send the player to the wheel while this screen is open. The time-out of the connection before must not
// end the new one.
void UIChannelActivityMainPanel::beginStep(ConnectingState step, void (UIChannelActivityMainPanel::*timeOut)()) {
    curConnectingState = step;
    cancel(timeOut);
    after(ConnectMaxTime, timeOut);
}

void UIChannelActivityMainPanel::OnGetActivityConfig(const std::string& result) {
    if (curConnectingState != GettingActivityConfig)
        return;
    if (!Store::instance->readList(result, curChannelActivityConfigDict, LuckyWheelConfigDict))
        return DoConnectFailed();
    if (curChannelActivityConfigDict.empty()) {
        logInfo("配置文件为空！");
        return DoConnectFailed();
    }
    logDetail("配置文件获取成功，开始解析并下载需要的图片");
    beginStep(DownLoadingActivityImages, &UIChannelActivityMainPanel::CancelGetActivityImages);
    run(GetActivityImages());
}

Routine UIChannelActivityMainPanel::GetActivityImages() {
    for (const auto& [position, activity] : curChannelActivityConfigDict) {
        const int type = activity.ActivityType;
        const bool wanted = type == ChannelActivityConfig::LuckyWheel || (type == ChannelActivityConfig::MoreActivities && activity.isOpen == 1);
        if (wanted && !activity.ImgUrl.empty() && !DownLoadedActivityImageDict.contains(type))
            AWAIT(ImageCache::fetch(activity.ImgUrl, &DownLoadedActivityImageDict[type]));
    }
    logDetail("需要的图片都已OK！");
    beginStep(DownLoadingLuckyImages, &UIChannelActivityMainPanel::CancelGetLuckyImages);
    Store::instance->GetLuckyImages(LuckyWheelConfigDict, {this, &UIChannelActivityMainPanel::DoConnectSuccess});
}

void UIChannelActivityMainPanel::CancelGetActivityConfig() {
    if (curConnectingState == GettingActivityConfig)
        DoConnectFailed();
}
void UIChannelActivityMainPanel::CancelGetActivityImages() {
    if (curConnectingState != DownLoadingActivityImages)
        return;
    logWarning("下载活动图片超时！");
    DoConnectFailed();
}
void UIChannelActivityMainPanel::CancelGetLuckyImages() {
    if (curConnectingState != DownLoadingLuckyImages)
        return;
    logWarning("下载转盘图片超时");
    DoConnectFailed();
}

void UIChannelActivityMainPanel::DoConnectSuccess() {
    curConnectingState = None;
    RefreshPage(RefreshType::ConnectSuccess);
    if (!forceToLuckyPanel)
        return after(PREPARE_AFTER, &UIChannelActivityMainPanel::prepareWheel);
    OnOpenLuckyActivity();
    close();
}
void UIChannelActivityMainPanel::DoConnectFailed() {
    curConnectingState = None;
    RefreshPage(RefreshType::ConnectFailed);
    Tips::show("连接失败！");
    if (forceToLuckyPanel)
        close();
}

void UIChannelActivityMainPanel::OnClose() {
    if (curConnectingState == None)
        close();
}
void UIChannelActivityMainPanel::removed() {
    if (Store::instance && curConnectingState != None)
        Store::instance->stopFetching();
}

// --- The entries ---

void UIChannelActivityMainPanel::RefreshActivitys(const Store::Activities& configDict, RefreshType refreshType) {
    std::vector<ChannelActivityConfig> activities;
    for (const auto& [position, activity] : configDict)
        activities.push_back(activity);
    const bool pointsAtWheel = refreshType == RefreshType::ConnectSuccess && isActivityOpen();
    column->show<UIChannelActivityItem>(int(activities.size()), [this, activities, pointsAtWheel](UIChannelActivityItem& entry, int index) {
        showEntry(entry, activities.at(std::size_t(index)), pointsAtWheel);
    });
}

void UIChannelActivityMainPanel::showEntry(UIChannelActivityItem& entry, const ChannelActivityConfig& activity, bool pointsAtWheel) {
    const int type = activity.ActivityType;
    const bool tenDraw = type == ChannelActivityConfig::TenDraw, wheel = type == ChannelActivityConfig::LuckyWheel;
    const bool more = type == ChannelActivityConfig::MoreActivities;
    const auto fetched = DownLoadedActivityImageDict.find(type);
    const bool hasPicture = fetched != DownLoadedActivityImageDict.end() && !fetched->second.empty();
    if (hasPicture)
        entry.Image->setPicture(fetched->second);
    else
        entry.Image->setPicture(tenDraw || wheel ? textOf("{}{}", DefaultTexturePath, tenDraw ? "shilianchou" : "lucky") : "");
    entry.MoreActivity->setActive(more && !hasPicture);
    entry.Finger->setActive(pointsAtWheel ? wheel : tenDraw);
    entry.priceTag->setActive(tenDraw);
    entry.labPrice->setText(tenDrawPrice());
    entry.action = {};
    if (tenDraw || wheel)
        entry.action = {this, tenDraw ? &UIChannelActivityMainPanel::OnOpenShiLianChou : &UIChannelActivityMainPanel::OnOpenLuckyActivity};
    else if (more && activity.isOpen == 1) {
        moreUrl = activity.moreUrl;
        entry.action = {this, &UIChannelActivityMainPanel::OnOpenMoreActivity};
    }
    entry.MoreActivity->component<Button>()->setEnabled(bool(entry.action));
    entry.hint->setText(entry.action ? "有了新活动，就在这里" : "敬请期待");
}

void UIChannelActivityMainPanel::refresh() {
    column->node().eachBelow<UIChannelActivityItem>([](UIChannelActivityItem& entry) { entry.labPrice->setText(tenDrawPrice()); });
}

static bool hasEnded() {
    DateTime end;
    return DateTime::read(Store::LuckyEndTime(), end) && Clock::now() > end;
}
bool UIChannelActivityMainPanel::isActivityOpen() {
    DateTime start, end;
    return DateTime::read(Store::LuckyStartTime(), start) && DateTime::read(Store::LuckyEndTime(), end) && start <= Clock::now()
           && Clock::now() <= end;
}

// Its textures take several frames to read, which is done while the player looks at the list.
void UIChannelActivityMainPanel::prepareWheel() {
    if (!LuckyWheelConfigDict.empty() && isActivityOpen())
        UIManager::instance->Prepare(UIChannelActivityLuckyPanel::Name);
}
void UIChannelActivityMainPanel::OnOpenLuckyActivity() {
    if (!DeviceServices::isHaveInternet())
        return Tips::show("请连入网络，获得更多惊喜！");
    if (curType != RefreshType::ConnectSuccess) {
        close();
        return Show(false);
    }
    const bool hasWheel = !LuckyWheelConfigDict.empty();  // the list has one, and it is open
    if (!hasWheel || !isActivityOpen())
        return Tips::show(hasWheel && hasEnded() ? "活动已结束！" : "活动暂未开启！");
    close();
    UIChannelActivityLuckyPanel::Show();
}

void UIChannelActivityMainPanel::OnOpenMoreActivity() { DeviceServices::openAddress(moreUrl); }

void UIChannelActivityMainPanel::describe(Description<UIChannelActivityMainPanel>& d) {
    CHILDREN(d, column, connecting);
    FIELDS(d, ConnectMaxTime);
    MESSAGES(d, OnGetActivityConfig);
    d.message("OnCloseClick", &UIChannelActivityMainPanel::OnClose);
}
