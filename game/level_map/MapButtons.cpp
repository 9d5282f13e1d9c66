#include "game/level_map/MapButtons.h"
#include "engine/base/Clock.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/PositionTween.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/TurnTween.h"
#include "game/activities/cups/PrizeCupMainPanel.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/GameEvents.h"
#include "game/core/ItemID.h"
#include "game/events/holiday/NewYearActivity.h"
#include "game/events/holiday/NewYearActivityPanel.h"
#include "game/events/login/SevenDayLoginPanel.h"
#include "game/events/tree/ActivityChristmasMainPanel.h"
#include "game/level_map/ModelLevel_AddPhysicles.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/level_map/rules/ModelLevel_Game_UI_Connector.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/ServerData.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/Depth.h"
#include "game/ui/UIManager.h"
#include "game/vip/UI_VIPShowPanel.h"

static constexpr Vec3 m_AdrContentPos{}, m_IosContentPos{74, 0, 0};  // of the row: without the cups it is one button shorter
static constexpr float PREPARE_AFTER = 0.5f;                         // seconds
static constexpr Vec3 m_PVEBtnPos{-360, 385, 0};
static constexpr int HOLIDAY_BOSS_PAGE = -16;  // of the cell Game_Level
static constexpr int ENERGY_LOG = -116;
static constexpr int VIDEO_PLACE = -7, VIDEO_DIAMONDS = 10;
static constexpr float STARS_AFTER = 1, STAR_EACH = 0.5f, HINT_AFTER = 1, HINT_STAYS = 2;  // seconds

static ModelLevel_Game_UI_Connector& game() { return *ModelLevel_Interface::getInterface(); }
static ModelLevel_Gamelevel& map() { return *ModelLevel_Gamelevel::self; }
static void logJump(bool isPage, const char* to) { LogSender::SendPageLog(isPage, "关卡选择界面", to); }

static bool treeIsOn() { return ServerData::GetBoolParam("isChristmasBtnShow", true); }

// --- Which are shown ---

void MapButtons::created() {
    for (const char* news : {ItemCountChangeEvent::TAG, ItemUpgradeEvent::TAG, WeaponUpgradeEvent::TAG, WeaponEnchantEvent::TAG})
        GameEventDispatcher::addListener(news, {this, &MapButtons::onProgress});
}
void MapButtons::enabled() {
    isLayChristActive = false;
    TweenBtnEnchant->switchOn(GameDataManager::getCurrentChannel() == GameChannel::纯净包);
    m_objectIsZandry->setActive(TarnellSDK::isZandry() && ServerData::GetIntParam("isZandry", 0) == 1);
    ActivityBtnObj->setActive(!TarnellSDK::isOperators());
    HideTrainHintEffect();
    showRedPoints();
}

static void slideIn(PositionTween& button, bool shown) {
    button.node().setActive(shown);
    if (shown)
        button.restart();
}
void MapButtons::comeIn() {
    slideIn(*tweenBtnBoss, NewYearActivity::isActivityOpen());
    slideIn(*tweenPosBtnChrist, treeIsOn() && !SevenDayLoginPanel::isOpen());
    UpdateTreeTexture();
    showSnow(LayerActivity->active());
    CheckIosHandle();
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
    const bool ios = game().GetIsIos(), video = !ios && game().IsCanPlayAndroidVideo();
    objPriceCup->setActive(!ios);
    transButtonContent->setLocalPosition(ios ? m_IosContentPos : m_AdrContentPos);
    objIosVideoBtn->setActive(ios);
    objRedPoint->setActive(ios);
    objAndroidVideoBtn->setActive(video);
    objandroidRedPoint->setActive(video);
    if (ios) {
        tweenPosBtnPVE->stop();
        tweenPosBtnPVE->node().setLocalPosition(m_PVEBtnPos);
        return tweenPosBtnPVE->node().setActive(true);
    }
    slideIn(*tweenPosBtnPVE,
            ServerData::GetBoolParam("isPVEBtnShow", true) && !ModelLevel_Interface::IsQuarleChannel() && TarnellSDK::IsHaveInternet());
}

void MapButtons::showTreeButton(bool shown) { tweenPosBtnChrist->node().setActive(shown && treeIsOn() && !LayerActivity->active()); }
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
    tweenBtnBoss->node().setActive(NewYearActivity::isActivityOpen());
    return true;
}

// --- Red points ---

static void showPoint(Label& number, int count) {
    number.node().parent()->setActive(count > 0);
    number.setText(textOf("{}", count));
}
void MapButtons::showRedPoints() {
    pointsStale = false;
    showPoint(*lblRedNumTrain, game().GetTrainCanUpgradeNum());
    showPoint(*lblRedNumBadge, game().GetOwnCupNum());
    showPoint(*lblRedNumEnchant, game().IsWeaponEnchantable());
}
void MapButtons::frameStep(float) {
    if (pointsStale)
        showRedPoints();
}

// --- Where they lead ---

void MapButtons::OnClickItem01Train() {
    logJump(false, "精英训练");
    trainGuideObject->setActive(false);
    map().leaveFor([] { game().ShowTrainUI(false); });
}
void MapButtons::OnClickItem02WeaponEnchant() {
    logJump(false, "武器附魔");
    map().isFromLevelToWeaponUI = true;  // the weapon screen asks while it opens
    map().isFromLevelToWeaponUI = map().leaveFor([] { game().OpenWeaponEnchantUI(); });
}
void MapButtons::OnClickItem06PrizeCup() {
    logJump(false, "荣誉勋章");
    map().leaveFor([] { game().ShowPrizeCupUI(); });
}
void MapButtons::OnClickItem05VIPButton() {
    logJump(false, "VIP特权");
    UI_VIPShowPanel::Show(Depth::Dialog);
}
void MapButtons::OnClickSevenDayLogin() { showTreeButton(!SevenDayLoginPanel::open()); }
void MapButtons::OnClickNewYearActivity() {
    logJump(false, "年兽详情");
    GameDataManager::setVal(G_DataType::Game_Level, HOLIDAY_BOSS_PAGE);
    NewYearActivityPanel::Show();
}
void MapButtons::OnClickChristmasActivity() {
    logJump(true, "植树节界面");
    map().leaveFor([] { ActivityChristmasMainPanel::Show([] { map().SetSelfValid(true); }); });
}
void MapButtons::OnClickChannelActivity() { game().ShowChannelActivityUI(); }
void MapButtons::OnClickPVE() {
    logJump(true, "PVE选人界面");
    game().EnterPVE();
}
void MapButtons::OnClickBuyGold() { game().OnToolsAdd1(); }
void MapButtons::OnClickBuyDiamond() { game().OnToolsAdd2(); }
void MapButtons::OnClickBuyPower() {
    ModelLevel_AddPhysicles::open(Depth::Dialog);
    LogSender::SendTmpLog(ENERGY_LOG);
}
void MapButtons::OnClickComplain() { game().ShowComplainUI(); }
void MapButtons::OnClickZandry() { TarnellSDK::ShowSignPage(); }

void MapButtons::OnClickPlayVideoBtn() { game().PlayVideo(VIDEO_PLACE, ItemID::Diamond, VIDEO_DIAMONDS, {this, &MapButtons::onVideoWatched}); }
void MapButtons::OnClickPlayAndroidVideo() {
    game().PlayAndroidVideo(VIDEO_PLACE, ItemID::Diamond, VIDEO_DIAMONDS, {this, &MapButtons::onAndroidVideo});
}
void MapButtons::onAndroidVideo(bool watched) {
    if (watched)
        objandroidRedPoint->setActive(false);
}

// --- Stars for the training ---

void MapButtons::ShowStarGoIntoTrainButton() { run(flyStars()); }
Routine MapButtons::flyStars() {
    AWAIT(seconds(STARS_AFTER));
    const int stars = min(game().GetNeedFlyStarNum(), int(trainStarObjList.size()));
    game().SetNeedFlyStarNum(0);
    for (int i = 0; i < stars; ++i) {
        trainStarObjList[std::size_t(i)]->setActive(true);
        trainStarObjList[std::size_t(i)]->component<PositionTween>()->restart();
        AWAIT(seconds(STAR_EACH));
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
    MESSAGES(d, OnClickItem01Train, OnClickItem02WeaponEnchant, OnClickItem05VIPButton, OnClickItem06PrizeCup, OnClickSevenDayLogin,
             OnClickNewYearActivity, OnClickChristmasActivity, OnClickChannelActivity, OnClickPVE, OnClickBuyGold, OnClickBuyDiamond, OnClickBuyPower,
             OnClickComplain, OnClickZandry, OnClickPlayVideoBtn, OnClickPlayAndroidVideo);
}
