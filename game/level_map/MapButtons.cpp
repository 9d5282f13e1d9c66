#include "game/level_map/MapButtons.h"
#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/TurnTween.h"
#include "game/activities/cups/PrizeCupMainPanel.h"
#include "game/core/GameDataManager.h"
#include "game/events/holiday/NewYearActivity.h"
#include "game/events/login/SevenDayLoginPanel.h"
#include "game/events/rules/SevenDayLoginManager.h"
#include "game/events/tree/ActivityChristmasMainPanel.h"
#include "game/level_map/decorations/StarFlyController.h"
#include "game/level_map/rules/ModelLevel_Game_UI_Connector.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/sdk/ServerData.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/UIManager.h"
#include "game/ui/kit/RedDot.h"

static constexpr Vec3 m_AdrContentPos{}, m_IosContentPos{74, 0, 0};  // of the row: without the cups it is one button shorter
static constexpr float PREPARE_AFTER = 0.5f;                         // seconds
static constexpr Vec3 m_PVEBtnPos{-360, 385, 0};
static constexpr float STARS_AFTER = 1, STAR_EACH = 0.5f, HINT_AFTER = 1, HINT_STAYS = 2;  // seconds

static ModelLevel_Game_UI_Connector& game() { return *ModelLevel_Interface::getInterface(); }

static bool treeIsOn() { return ServerData::GetBoolParam("isChristmasBtnShow", true); }

// --- Which are shown ---

void MapButtons::enabled() {
    isLayChristActive = false;
    TweenBtnEnchant->switchOn(GameDataManager::getCurrentChannel() == GameChannel::纯净包);
    m_objectIsZandry->setActive(TarnellSDK::isZandry() && ServerData::GetIntParam("isZandry", 0) == 1);
    ActivityBtnObj->setActive(!TarnellSDK::isOperators());
    HideTrainHintEffect();
}

static void slideIn(PositionTween& button, bool shown) {
    button.node().setActive(shown);
    if (shown)
        button.restart();
}
// One that was hidden for a while is back at once. One that the server has switched on meanwhile has yet to slide in.
static void bringBack(PositionTween& button, bool shown) {
    button.node().setActive(shown);
    if (shown)
        button.play();
}
void MapButtons::comeIn() {
    slideIn(*tweenBtnBoss, NewYearActivity::isActivityOpen());
    slideIn(*tweenPosBtnChrist, treeIsOn() && !SevenDayLoginPanel::isOpen());
    UpdateTreeTexture();
    showSnow(LayerActivity->active());
    CheckIosHandle();
    videoBadge = {};
    refresh();
    after(PREPARE_AFTER, &MapButtons::prepareScreens);
}
// Their backdrops take three frames to read, which is done in the background while the player looks at the map.
void MapButtons::prepareScreens() {
    if (objPriceCup->shown())
        UIManager::instance->Prepare(PrizeCupMainPanel::Name);
    if (tweenPosBtnChrist->node().shown())
        UIManager::instance->Prepare(ActivityChristmasMainPanel::Name);
}
void MapButtons::CheckIosHandle() {
    const bool ios = game().GetIsIos();
    objPriceCup->setActive(!ios);
    transButtonContent->setLocalPosition(ios ? m_IosContentPos : m_AdrContentPos);
    objIosVideoBtn->setActive(ios);
    if (ios) {
        tweenPosBtnPVE->stop();
        tweenPosBtnPVE->node().setLocalPosition(m_PVEBtnPos);
        return tweenPosBtnPVE->node().setActive(true);
    }
    slideIn(*tweenPosBtnPVE,
            ServerData::GetBoolParam("isPVEBtnShow", true) && !ModelLevel_Interface::IsQuarleChannel() && TarnellSDK::IsHaveInternet());
}

void MapButtons::showTreeButton(bool shown) { bringBack(*tweenPosBtnChrist, shown && treeIsOn() && !LayerActivity->active()); }
void MapButtons::UpdateTreeTexture() { BtnChristmas->setPicture(Clock::now() < DateTime::of(2016, 3, 14) ? "YaoQS_Enter" : "YaoQS_End"); }

void MapButtons::showSnow(bool shown) {
    for (const Ref<Node>& snow : vecSkeletonSnowBtn)
        snow->setActive(shown);
}
bool MapButtons::closeActivityLayer() {
    if (!isLayChristActive && !LayerActivity->active())
        return false;
    isLayChristActive = false;
    showSnow(false);
    LayerActivity->setActive(false);
    LayerCentre->setActive(true);
    showTreeButton(true);
    bringBack(*tweenBtnBoss, NewYearActivity::isActivityOpen());
    return true;
}

// --- What waits behind them ---

static void showPoint(Label& number, int count) {
    number.node().parent()->setActive(count > 0);
    number.setText(textOf("{}", count));
}
void MapButtons::refresh() {
    objAndroidVideoBtn->setActive(!game().GetIsIos() && game().IsCanPlayAndroidVideo());
    for (const Ref<Node>& badge : {objRedPoint, objandroidRedPoint})
        badge->setActive(videoBadge.isDue());
    signInWaits->show(SevenDayLoginManager::rewardWaits());
    showPoint(*lblRedNumTrain, game().GetTrainCanUpgradeNum());
    showPoint(*lblRedNumBadge, game().GetOwnCupNum());
    showPoint(*lblRedNumEnchant, game().IsWeaponEnchantable());
}
void MapButtons::onAndroidVideo(bool watched) {
    if (watched)
        onVideoWatched();
}

// --- Stars for the training ---

void MapButtons::flyStarsToTraining() {
    endRoutines("flyStars");
    HideTrainHintEffect();  // the routine that was cut short would have done it
    if (game().GetNeedFlyStarNum() > 0)
        run(flyStars());
}
void MapButtons::launchStar(const Node& to) {
    StarFlyController& star = *Templates::current().copy("screens/level_map/parts/flying_star", *to.parent())->component<StarFlyController>();
    star.SetFlyParams(to.worldPosition(), Ease::InQuad, STAR_EACH, 0, {1, 1, 1});
    star.Shake(STAR_EACH);
}
Routine MapButtons::flyStars() {
    do
        AWAIT(seconds(STARS_AFTER));
    while (UIManager::instance->GetTopPanel() != &node());  // a gift lies over the map, and its shade would hide them
    const int stars = min(game().GetNeedFlyStarNum(), int(trainStarObjList.size()));
    game().SetNeedFlyStarNum(0);
    for (int i = 0; i < stars; ++i) {
        launchStar(*trainStarObjList[std::size_t(i)]);
        AWAIT(seconds(STAR_EACH));
        trainStarObjList[std::size_t(i)]->setActive(true);
    }
    AWAIT(seconds(HINT_AFTER));
    trainAddStarHintLabel->setActive(true);
    AWAIT(seconds(HINT_STAYS));
    HideTrainHintEffect();
}
void MapButtons::HideTrainHintEffect() {
    for (const Ref<Node>& star : trainStarObjList)
        star->setActive(false);
    trainAddStarHintLabel->setActive(false);
}

void MapButtons::describe(Description<MapButtons>& d) {
    using T = MapButtons;
    CHILDREN(d, LayerCentre, LayerActivity, m_objectIsZandry);
    d.child("boss", &T::tweenBtnBoss);
    d.child("tree", &T::tweenPosBtnChrist);
    d.child("btnTree/icon", &T::BtnChristmas);
    d.child("battle", &T::tweenPosBtnPVE);
    d.child("btnSevenDays", &T::ActivityBtnObj);
    d.child("btnSevenDays/badge", &T::signInWaits);
    d.child("btnIosVideo", &T::objIosVideoBtn);
    d.child("btnIosVideo/badge", &T::objRedPoint);
    d.child("btnVideo", &T::objAndroidVideoBtn);
    d.child("btnVideo/badge", &T::objandroidRedPoint);
    CHILDREN(d, transButtonContent);
    d.child("btnCups", &T::objPriceCup);
    d.child("enchant", &T::TweenBtnEnchant);
    d.child("btnTrain/badge/count", &T::lblRedNumTrain);
    d.child("btnCups/badge/count", &T::lblRedNumBadge);
    d.child("btnEnchant/badge/count", &T::lblRedNumEnchant);
    CHILDREN(d, trainGuideObject, trainAddStarHintLabel);
    FIELDS(d, trainStarObjList, vecSkeletonSnowBtn);
}
