#include "game/activities/channel/UIChannelActivityLuckyPanel.h"
#include "engine/base/Logging.h"
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Stage.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/activities/channel/LuckyItem.h"
#include "game/activities/channel/UIChannelActivityLuckyGetItemPanel.h"
#include "game/activities/rules/UIChannelActivityManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemManager.h"
#include "game/core/PendingRewards.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Tips.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/TarnellSDK.h"
#include "game/sounds/UIMusicManager2.h"
#include "game/ui/Depth.h"

using Store = UIChannelActivityManager;
using enum LuckyWheelState;

static constexpr const char* KEY_MARKED = "LuckyWheelCurIndex";
static constexpr const char* KEY_RESULT = "LuckyWheelTargetIndex";
static constexpr const char* TRY_AGAIN = "连接异常！请重试！";
static constexpr int WON = 1, NO_SPINS = -4, CLOSED = -5;  // of an answer's "status"
static constexpr int SHOWN_LOG = -101, PRIZE_LOG = -1001;
static constexpr int FAST_STEPS = 30, SLOWER_STEPS = 10;
static constexpr float SLOWER_SHARE = 0.7f;  // of the first step's time
static constexpr float PATIENCE = 10;        // seconds, for the service's answer
static constexpr float FLIGHT_GAIN = 1.02f, FLIGHT_SCALE = 1.8f;

void UIChannelActivityLuckyPanel::Show() {
    if (!open(max(Depth::Page, Depth::onTop(10))))
        return;
    instance->RefreshPage();
    LogSender::SendTmpLog(SHOWN_LOG);
}

void UIChannelActivityLuckyPanel::setUp() {
    PlayerUtils::Save(KEY_MARKED, 0);
    GameEventDispatcher::addListener(this, &UIChannelActivityLuckyPanel::onNewDay);
}
void UIChannelActivityLuckyPanel::onNewDay(NewDayEvent&) {
    if (inPlay())
        askForList();
}
// The service gives the new day's free spin when it is asked for its list. While the wheel turns, that waits: the list has other
// prizes, and the spin's answer would overwrite the number of spins.
void UIChannelActivityLuckyPanel::askForList() {
    listIsDue = curState != Wheelstart;
    if (!listIsDue)
        TarnellSDK::getChannelActivities({this, &UIChannelActivityLuckyPanel::onNewList});
}
void UIChannelActivityLuckyPanel::onNewList(const std::string& list) {
    Store::Activities activities;
    Store::Wheel wheel;
    if (curState != Wheelstart)
        listIsDue = true;
    else if (Store::instance->readList(list, activities, wheel))
        RefreshPage();
}
void UIChannelActivityLuckyPanel::comeToRest() {
    curState = Wheelstart;
    if (listIsDue)
        askForList();
}

void UIChannelActivityLuckyPanel::refresh() {
    TimeLabel->setText(std::to_string(Store::times()));
    TitleLabel->setText(Store::instance->ActivityTitle);
    ActivityLabel->setText(Store::instance->ActivityLabelText);
    TryToShowLiBao();
    RefreshMissions();
}
void UIChannelActivityLuckyPanel::RefreshPage() {
    FillLuckyItems();
    curState = Wheelstart;
    Spfinger->setActive(true);
    refresh();
}

LuckyItem& UIChannelActivityLuckyPanel::luckyItem(int slot) const { return *luckyItems->child(textOf("slot{}", slot))->component<LuckyItem>(); }

void UIChannelActivityLuckyPanel::FillLuckyItems() {
    for (const auto& [index, slot] : Store::instance->LuckyWheelConfigDict) {
        luckyItem(index).show(slot);
        luckyItem(index).setMarked(index == PlayerUtils::GetInt(KEY_MARKED));
    }
}

void UIChannelActivityLuckyPanel::OnClickShowRules() {
    TarnellSDK::openOldRank(Json::object().with("id", std::to_string(Store::ActivityID())).write(), "LuckyWheel");
}
void UIChannelActivityLuckyPanel::OnClose() {
    if (curState == Wheelstart)
        close();
}

// --- Asking the service ---

void UIChannelActivityLuckyPanel::OnClickStartLucky() {
    if (curState != Wheelstart)
        return;
    if (!DeviceServices::isHaveInternet())
        return Tips::show("请连入网络！");
    Spfinger->setActive(false);
    if (Store::times() == 0)
        return takeAnyOffer();
    connecting->setActive(true);
    curState = GettingWheelResult;
    cancel(&UIChannelActivityLuckyPanel::onNoAnswer);
    after(PATIENCE, &UIChannelActivityLuckyPanel::onNoAnswer);
    TarnellSDK::GetLuckyWheelResult({this, &UIChannelActivityLuckyPanel::OnGetResult});
}

void UIChannelActivityLuckyPanel::onNoAnswer() {
    if (curState == GettingWheelResult)
        giveUp(TRY_AGAIN);
}
void UIChannelActivityLuckyPanel::giveUp(const char* tip) {
    connecting->setActive(false);
    comeToRest();
    Tips::show(tip);
}

void UIChannelActivityLuckyPanel::OnGetResult(const std::string& result) {
    if (curState != GettingWheelResult)
        return;
    Json answer;
    std::string fault = "it lacks the status, the slot or the spins";
    Json::read(result, answer, &fault);
    const int status = intOf(answer["status"].text()), slot = intOf(answer["sequenceId"].text(), -1), spins = intOf(answer["times"].text(), -1);
    if (status == CLOSED)
        return giveUp("活动未开启或已结束！");
    if (status == NO_SPINS) {
        Store::setTimes(0);
        return giveUp("抽奖次数已用完！");
    }
    if (status != WON || spins < 0 || !Store::instance->LuckyWheelConfigDict.contains(slot)) {
        if (answer["status"] && status != WON)
            logError("发生异常错误:{}", status);
        else
            logError("检测抽奖结果出错==>{}", fault);
        return giveUp(TRY_AGAIN);
    }
    const LuckyWheelConfig& prize = Store::instance->LuckyWheelConfigDict.at(slot);
    PlayerUtils::Save(KEY_RESULT, slot);
    Store::setTimes(spins);
    connecting->setActive(false);
    curState = Wheeling;
    run(DoStartWheel(slot, prize.isInGame ? PendingRewards::add("wheel", {{prize.ItemId(), prize.Nums()}}) : 0));
}

// --- The spin ---

Routine UIChannelActivityLuckyPanel::DoStartWheel(int targetIndex, int pending) {
    const LuckyWheelConfig prize = Store::instance->LuckyWheelConfigDict.at(targetIndex);
    int marked = PlayerUtils::GetInt(KEY_MARKED);
    float wait = Wheelspeed;
    AWAIT(seconds(wait));
    for (int step = 0; step < FAST_STEPS + SLOWER_STEPS || marked != targetIndex; ++step) {
        const float longest = step < FAST_STEPS + SLOWER_STEPS ? SLOWER_SHARE * Wheelspeed : Wheelspeed;
        wait = step < FAST_STEPS ? max(wait - WheelAccSpeed, WheelMaxSpeed) : min(wait + WheelAccSpeed, longest);
        luckyItem(marked).setMarked(false);
        marked = (marked + 1) % Store::SLOTS;
        luckyItem(marked).setMarked(true);
        if (UIMusicManager2::instance)
            UIMusicManager2::instance->PlayEffect(UIMusicManager2::instance->luckyhit);
        AWAIT(seconds(wait));
    }
    PlayerUtils::Save(KEY_MARKED, targetIndex);
    if (PendingRewards::collect(pending))
        LogSender::SendCollectInfo(ItemStack{prize.ItemId(), prize.Nums()}, PRIZE_LOG);
    AWAIT(flyToMiddle(luckyItem(targetIndex), prize));
    UIChannelActivityLuckyGetItemPanel::Show(prize);
}

Routine UIChannelActivityLuckyPanel::flyToMiddle(LuckyItem& from, LuckyWheelConfig prize) {
    Node& copy = flying->node();
    const Vec3 start = copy.parent()->placement().toLocal(from.node().worldPosition());
    flying->show(prize);
    from.setPrizeShown(false);
    copy.setActive(true);
    for (float flown = 0, rate = 1; flown < 1; flown += (rate *= FLIGHT_GAIN) * Stage::current().frameSeconds) {
        copy.setLocalPosition({start.x * (1 - flown), start.y * (1 - flown), 0});
        copy.setLocalScale(min(1 + flown, FLIGHT_SCALE));
        AWAIT(nextFrame());
    }
    copy.setActive(false);
    from.setPrizeShown(true);
}

void UIChannelActivityLuckyPanel::DoGetItemOK(bool isInGame) {
    comeToRest();
    if (!isInGame)
        TarnellSDK::openOldRank("", "reward");
}

void UIChannelActivityLuckyPanel::describe(Description<UIChannelActivityLuckyPanel>& d) {
    CHILDREN(d, luckyItems, connecting, Spfinger, LuckyMissionList, LiBaoList, flying, TimeLabel, TitleLabel, ActivityLabel, MainObjects);
    d.child("Vips/nameLabel", &UIChannelActivityLuckyPanel::VIPName).child("Vips/icon", &UIChannelActivityLuckyPanel::VIPSprite);
    FIELDS(d, Wheelspeed, WheelAccSpeed, WheelMaxSpeed, LiBaoStopTime);
    MESSAGES(d, OnClickStartLucky, OnClickShowRules, OnMission1Click, OnMission2Click, OnMission3Click, OnClickBuyAllPets, OnClickBuyAllRole,
             OnClickBuyVip);
}
