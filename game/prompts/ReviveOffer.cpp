#include "game/prompts/ReviveOffer.h"
#include "engine/scene/Description.h"
#include "engine/widgets/PositionTween.h"
#include "game/ads/IosFreeVideoManager.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemID.h"
#include "game/core/PayConfigItem.h"
#include "game/core/Purchase.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/prompts/ReviveGuide.h"
#include "game/run_screens/Revival.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/NoticeManager.h"
#include "game/shop/PriceTag.h"
#include "game/vip/rules/VipManager.h"

static const PayConfigItem PRICE{.priceInDiamond = 10, .priceInLess = 70};
static constexpr int LOG_REVIVAL = 8;  // its kind in the spending log

void ReviveOffer::created() { GameEventDispatcher::addListener(this, &ReviveOffer::onNewDay); }
void ReviveOffer::ShowAsResurrect(const CallBack_Void& revived) {
    offered = true;
    video.tryAgain();
    onRevived = revived;
    DataController::addValue(DataController::K_Die_time, 1);
    NimUIInterface::instance->stopRun();
    if (NoticeManager::isBeginner() && !TarnellSDK::IsPimlet())  // that edition has no button for the first step
        guide->begin();
    showUseFreeResurrect();
}
void ReviveOffer::withdraw() {
    offered = false;
    guide->end();
    objAndroidVideoBtn->setActive(false);
    objIosVideoBtn->setActive(false);
    freeResurrectPanel->setActive(false);
}
// He may have become VIP on a detour.
void ReviveOffer::enabled() {
    if (offered)
        showUseFreeResurrect();
}

void ReviveOffer::showWays() {
    if (!offered)
        return;
    const bool free = video.show(!guide->running(), *objAndroidVideoBtn, *objIosVideoBtn);
    button1->setActive(!free);
    price->show(free ? nullptr : &PRICE);
}
void ReviveOffer::showUseFreeResurrect() {
    VipManager::instance->modifyVIPFreeRestart();
    freeResurrectPanel->setActive(VipManager::instance->getLeftFreeResurrectNum() >= 1);
    freeResurrectPanel->component<PositionTween>()->restart();
}

void ReviveOffer::dealResurrect() {
    if (!open())
        return;
    guide->RefreshResurrectGuid();
    if (sold(buy(&PRICE, {}, {PayReason::Buy, ItemID::Resurrect, 1, LOG_REVIVAL, PayPos::升级界面}, [this](Sale) { revive(); })))
        return;
    guide->RefreshResurrectGuid();
    showWays();
}
void ReviveOffer::OnClickFreeResurrect() {
    if (!open() || VipManager::instance->getLeftFreeResurrectNum() < 1)
        return;
    VipManager::instance->useFreeResurrectChance();
    revive();
}
void ReviveOffer::OnClickPlayAndroidVideoBtn() {
    if (!open())
        return;
    watching = true;
    if (!video.began(OrrinSDKAssist::AndroidPlayVideo(int(IosVideoType::复活界面), ItemID::None, 0, {this, &ReviveOffer::OnVideo})))
        showWays();
}
// The iOS service answers only a video that was watched, so nothing may wait for it.
void ReviveOffer::OnClickPlayVideoBtn() {
    if (open() && !video.began(IosFreeVideoManager::PlayVideo(int(IosVideoType::复活界面), ItemID::None, 0, {this, &ReviveOffer::revive})))
        showWays();
}
// One that was closed too early stays on offer.
void ReviveOffer::OnVideo(bool watched) {
    watching = false;
    watched ? revive() : showWays();
}
void ReviveOffer::revive() {
    if (!std::exchange(offered, false))
        return;
    Revival::grant();
    onRevived();
}

void ReviveOffer::describe(Description<ReviveOffer>& d) {
    using T = ReviveOffer;
    CHILDREN(d, button1, objAndroidVideoBtn, objIosVideoBtn, freeResurrectPanel);
    d.child("leftPrice", &T::price);
    CHILDREN(d, guide);
    MESSAGES(d, OnClickFreeResurrect, OnClickPlayAndroidVideoBtn, OnClickPlayVideoBtn);
}
