#include "game/title/SelectModePanel.h"
#include "engine/base/Text.h"
#include "engine/data/Preferences.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "engine/scene/Templates.h"
#include "engine/widgets/Button.h"
#include "engine/widgets/Skeleton2D.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/TextureWidget.h"
#include "game/activities/centre/ActivityUI.h"
#include "game/activities/rules/PrizeCupDataManager.h"
#include "game/ads/OrrinSDKAssist.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/core/RunChoice.h"
#include "game/events/login/Online_Reward_Mananger.h"
#include "game/events/login/SevenDayLoginPanel.h"
#include "game/events/rules/DownloadImageManager.h"
#include "game/events/rules/SevenDayLoginManager.h"
#include "game/facade/ConstClass.h"
#include "game/facade/DataController.h"
#include "game/facade/NimUIInterface.h"
#include "game/facade/UIconfig.h"
#include "game/heroes/HeroView.h"
#include "game/heroes/RolePropertyPanel.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/ModelLevel_AddPhysicles.h"
#include "game/level_map/ModelLevel_Gamelevel.h"
#include "game/loading/LoadingInGame.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetSpineAnimationManager.h"
#include "game/sdk/DeviceServices.h"
#include "game/sdk/LogSender.h"
#include "game/sdk/SDKManager.h"
#include "game/sdk/ServerData.h"
#include "game/sdk/StepLoggers.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/ShopUI.h"
#include "game/shop/gifts/DoubleGiftBoxManager.h"
#include "game/shop/gifts/UIBigGifts.h"
#include "game/shop/packs/UIPackageMech.h"
#include "game/shop/packs/UIPackageMonth.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "game/sounds/MusicManager.h"
#include "game/sounds/UIBgMusicManager.h"
#include "game/sounds/UILoopMusicManager.h"
#include "game/sounds/UIMusicManager.h"
#include "game/title/NetworkLinkPanel.h"
#include "game/title/NotePanelUI.h"
#include "game/title/WessaUserPanel.h"
#include "game/ui/Depth.h"
#include "game/ui/UIManager.h"
#include "game/ui/animations/NimAnimation.h"
#include "game/ui/kit/RedDot.h"
#include "game/vip/UI_VIPShowPanel.h"
#include "game/vip/rules/VipManager.h"
#include <utility>

using Data = GameDataManager;
static constexpr float GIFT_TIP_AT = -236;                                                  // between the hero's face and the buttons
static constexpr const char* FIRECRACKERS_GIVEN = "New_Year_Activity_Give_User_Firecrack";  // saved
static constexpr int CLASSIC = 1, ADVENTURE = 2;                                            // of the cell Game_Mode
static constexpr float EXIT_AFTER = 0.2f, GIFT_BOX_AFTER = 0.2f, ADVERT_AFTER = 0.1f;       // seconds
static constexpr int ADVERT_POSITION = 1, ENERGY_DEPTH = 200;
static constexpr ItemStack FIRST_GIFTS[] = {{ItemID::Physical, 100},   {ItemID::Diamond, 20}, {ItemID::Coin, 5000},  {ItemID::DoubleCoin, 1},
                                            {ItemID::DoubleAttack, 1}, {ItemID::Shield, 1},   {ItemID::YiJiBiSha, 1}};

static void logJump(const char* to) { LogSender::SendPageLog(false, "模式选择界面", to); }

// --- The screen comes and goes ---

void SelectModePanel::setUp() {
    GameEventDispatcher::addListener(this, &SelectModePanel::onHeroChosen);
    if (Data::getCurrentChannel() == GameChannel::Marrowby) {  // this edition never offers the warrior gift
        UIBigGiftsManager::MarkBuyWarriorGift();
        UIBigGiftsManager::current().NeedShowBigGifts = false;
    }
    LogSender::allowResultLogs();
    DevieceLogManager::SendFinish();
    DeviceServices::InitOperator();
    if (!TarnellSDK::IsHaveInternet() && !DataController::IsIos())
        NetworkLinkPanel::open(Depth::Service);
    if (DeviceServices::isWessaCard() || TarnellSDK::IsWessa())
        WessaUserPanel::Show();
}

void SelectModePanel::enabled() {
    if (PrizeCupDataManager::instance)
        PrizeCupDataManager::instance->initLoginDateData();
    if (SevenDayLoginManager::instance)
        SevenDayLoginManager::instance->ResetData();
    VipManager::instance->Initialize();  // a level whose days are over ends here
    Data::setCurrentGaming(false);
    Data::setVal(G_DataType::Game_Mode, 0);
    RoleConfig::hasBoughtRoleGift();  // these two are remembered from the first question on
    PetManager::hasBoughtPetGift();
    if (bIsFirstEnterUI)
        UIBgMusicManager::instance->PlayLuckComeBgMusic(true);
    else
        UIBgMusicManager::instance->Play(true);
    if (SDKManager::channel().ShowInitBanner(true))
        mTopAnima->startIntro();
    showHero();
    showMusic();
    rlPallorChannelLogin->setActive(false);
    rlActivity->setActive(false);
    pushWarriorGift();
    ShowSnow();
    if (DownloadImageManager::instance)
        DownloadImageManager::instance->StartDownloadBossActImage();
    if (Data::getCurrentChannel() == GameChannel::HOLLIN)
        SDKManager::channel().ShowBannerAd(true);
    after(GIFT_BOX_AFTER, &SelectModePanel::ShowDoubleGiftBox);
    m_objectChanelZandry->setActive(TarnellSDK::isZandry() && ServerData::GetIntParam("isZandry", 0) == 1);
    closeBtn->setActive(!DataController::IsIos());
    OrrinSDKAssist::showAdvert(ADVERT_POSITION);
    CheckLoginBtn();
}
void SelectModePanel::disabled() {
    cancel(&SelectModePanel::ShowDoubleGiftBox);  // it belongs to this page
    view->clear();
}
// The shop before the title sells heroes, too.
void SelectModePanel::onHeroChosen(HeroChosenEvent&) {
    if (inPlay())
        showHero();
}
void SelectModePanel::showHero() {
    const HeroId hero(Data::getCurrentRoleId());
    view->show(hero);
    view->lendWeapon();
    HeroIndex other(0);
    for (Node& place : friends->children()) {
        if (idOf(other) == hero)
            ++other.value;
        place.componentBelow<Skeleton2D>()->setData(textOf("runner{}", idOf(other).value));
        ++other.value;
    }
}

void SelectModePanel::ShowSnow() {
    for (const Ref<Skeleton2D>& figure : {spineAdventure, spineClassic}) {
        figure->node().setActive(true);
        figure->reset();
    }
}
void SelectModePanel::ShowSnowFall() { Templates::current().copy(UISnowfallTemplate, node()); }

void SelectModePanel::started() {
    Online_Reward_Mananger::startFirstWait();
    DataController::instance->tryGiveReward();
    UIMusicManager::instance->PlayEnterGame();
    run(musicAfterVoice());
    bIsFirstEnterUI = false;
    giveFirstGifts();
    CheckIosHandle();
    objKefu->setActive(!TarnellSDK::isOperators());
    month->setActive(UIPackageMonth::isCardWessa());  // nobody else can open the month card
    SDKManager::channel().ShowAD();
    run(prepareNext(std::exchange(ConstClass::current().showLevelInSelect, false)));
    TarnellSDK::RegisterActLogo(spNewActivityTexture, true, {this, &SelectModePanel::onLogo});
    greetLoginDay();
}
void SelectModePanel::refresh() {
    signInWaits->show(SevenDayLoginManager::rewardWaits());
    mech->setActive(UIPackageMech::s_item().Count() < 1);  // it is sold once
    // The season may begin and end while the game stays open.
    const bool snows = ActivityIdD(Data::getVali(G_DataType::Activity_ID)) == ActivityIdD::Activity_Christmas;
    const Ref<Node> snow = node().child("snowfall");
    if (snows && !snow)
        ShowSnowFall();
    else if (!snows && snow)
        snow->destroy();
}
void SelectModePanel::greetLoginDay() {
    const Ref<SevenDayLoginManager> week = SevenDayLoginManager::instance;
    const bool firstDay = PrizeCupDataManager::instance && PrizeCupDataManager::instance->getLoginDayMax() == 1;
    if (firstDay && week && week->isFirstEnterGameToday() && !week->bIsLoginRewardGotten() && isOpen()) {
        week->setFirstEnterGameToday(false);
        SevenDayLoginPanel::Show();
    }
}
// The screens behind the title's buttons are prepared one a frame, so that the title itself appears smoothly.
Routine SelectModePanel::prepareNext(bool map) {
    AWAIT(nextFrame());
    RolePropertyPanel::Prepare();
    AWAIT(nextFrame());
    PetSpineAnimationManager::initSpineAnimationAssetData(false);
    AWAIT(nextFrame());
    if (map)
        ModelLevel_Gamelevel::Prepare();
}
Routine SelectModePanel::musicAfterVoice() {
    AWAIT(seconds(fVoiceLengthOfAnnimersory));
    UIBgMusicManager::instance->Play(true);
}
void SelectModePanel::onLogo(bool loaded) {
    spNewActivityTexture->node().setActive(loaded);
    spNewActivity->node().setActive(!loaded);
}

// --- Offers and adverts ---

void SelectModePanel::pushWarriorGift() {
    if (!ServerData::skips(ServerData::Skipped::TitleOffer))
        UIBigGifts::push(BigGiftsShowPostion::SelectModelUI);
}
void SelectModePanel::ShowDoubleGiftBox() { DoubleGiftBoxManager::Instance().TryShow(GiftPushPageId::主界面); }
Routine SelectModePanel::ShowAd() {
    AWAIT(seconds(ADVERT_AFTER));
    TarnellSDK::showInitAd();
}
void SelectModePanel::TestAd() { mTopAnima->mStatus == AnimaStatus::HIDE ? mTopAnima->startIntro() : mTopAnima->startOutro(); }

// --- Gifts ---

void SelectModePanel::giveFirstGifts() {
    ItemManager& items = ItemManager::current();
    std::string tip;
    if (DataController::isFirstEnterPage(Name)) {
        for (const ItemStack& gift : FIRST_GIFTS)
            items.AddItem(gift.itemId, gift.count);
        tip = textOf("第一次游戏奖励\n金币 x 5000\n钻石 X 20\n{} x 100\n", items.GetItem(ItemID::Physical).name);
        for (const int item : {ItemID::DoubleCoin, ItemID::DoubleAttack, ItemID::Shield, ItemID::YiJiBiSha})
            tip += items.GetItem(item).name + " x 1\n";
    }
    tip += GivePaoZhu();
    if (!tip.empty())
        UIManager::instance->showAlertTipAt(tip.substr(0, tip.size() - 1), GIFT_TIP_AT);  // without the last line's end
    if (PlayerUtils::GetInt("send_egg_times") < 1) {
        items.AddItem(ItemID::Egg, 1);
        PlayerUtils::Save("send_egg_times", 1);
    }
    DataController::saveEnterPage(Name);
}
std::string SelectModePanel::GivePaoZhu() {
    if (Preferences::current().getInt(FIRECRACKERS_GIVEN) != 0)
        return "";
    ItemManager::instance->AddItem(ItemID::PAOZHU, 2);
    Preferences::current().setInt(FIRECRACKERS_GIVEN, 1);
    return ItemManager::instance->GetItem(ItemID::PAOZHU).name + " x 2\n";
}

// --- The modes ---

void SelectModePanel::OnClickClassicMode() {
    logJump("经典模式");
    Data::setVal(G_DataType::Game_Mode, CLASSIC);
    GoSelectRole(GameMode::Classic);
}
void SelectModePanel::enterAdventure() {
    logJump("冒险模式");
    Data::setVal(G_DataType::Game_Mode, ADVENTURE);
    GoSelectRole(GameMode::Adventure);
}
void SelectModePanel::GoSelectRole(GameMode mode) {
    RunChoice{}.announce();
    if (SDKManager::channel().ShowInitBanner(false) && instance)
        instance->mTopAnima->startOutro();
    UIBgMusicManager::instance->Play(false);
    DataController::instance->CurSelectGameMode = mode;
    hide();
    RolePropertyPanel::Show(SELECT_INDEX::NORMAL, Name, {}, true, false);
}

// --- Settings ---

void SelectModePanel::showSettings(bool forceHide) {
    showMusic();
    const bool moreGames = !DataController::IsIos() && DeviceServices::haveMoreGame();
    const std::size_t count = buttonAnimas.size() - std::size_t(!moreGames);
    const bool hides = forceHide || buttonAnimas[0]->mStatus == AnimaStatus::SHOW || buttonAnimas[0]->mStatus == AnimaStatus::INTRO;
    for (std::size_t i = 0; i < count; ++i) {
        buttonAnimas[i]->node().setActive(true);
        if (hides)
            buttonAnimas[i]->startOutro();
        else
            buttonAnimas[i]->startIntro();
    }
}
void SelectModePanel::showMusic() { spMusic->setPicture(NimUIInterface::soundOn() ? UIconfig::menuMusic : UIconfig::menuUnMusic); }
void SelectModePanel::OnClickMusicButton() {
    UIBgMusicManager::instance->switchSound();
    showMusic();
}
// The older menus have a music player of their own, which this button then switches.
void SelectModePanel::OnClickMoreGameButton() {
    if (!UILoopMusicManager::self)
        return OnClickMusicButton();
    const bool on = NimUIInterface::instance->switchSound();
    MusicManager::self->playButtonClick();
    on ? UILoopMusicManager::self->PlayUIBackMusic() : UILoopMusicManager::self->PauseUIBackMusic();
    showMusic();
}
void SelectModePanel::SetButtonSprite(Button& button, Sprite& sprite, std::string_view spriteName) {
    UIManager::SetButtonSprite(button, sprite, spriteName);
}
void SelectModePanel::OnClickAboutButton() { NotePanelUI::Show(NoteType::About); }
void SelectModePanel::OnClickHelpButton() { NotePanelUI::Show(NoteType::Help); }
void SelectModePanel::OnClickServiceButton() { TarnellSDK::openKefu(); }
void SelectModePanel::OnClickDataRecoverBtn() { Tips::show("进度一直保存在这台设备上，不需要恢复"); }
void SelectModePanel::OnClickMoreGame() { DeviceServices::startMoreGame(); }

// --- Other screens ---

void SelectModePanel::OnClickSevenDayLogin() {
    logJump("七日登陆按钮");
    SevenDayLoginPanel::open();
}
void SelectModePanel::OnClickNewActivity() {
    if (!TarnellSDK::IsHaveInternet())
        Tips::show("网络异常，请检查您的网络是否正常！");
    else if (TarnellSDK::GetSDKJavaClass() && TarnellSDK::showActivityPage(false))
        LogSender::SendTmpLog(-110);
    else
        Tips::show("活动暂未开启！");
}
void SelectModePanel::OnClickActivityCenter() {
    ActivityUI::open(Depth::OverPage);
    LogSender::SendTmpLog(-111);
}
void SelectModePanel::OnClickVIP() {
    logJump("VIP按钮");
    UI_VIPShowPanel::Show(Depth::OverPage);
}
void SelectModePanel::OnClickMech() { UIPackageMech::Show(); }
void SelectModePanel::OnClickMonth() { UIPackageMonth::Show(); }
void SelectModePanel::OnClickStore() { ShopUI::Show("", Depth::OverPage); }
void SelectModePanel::OnClickBuyPower() { ModelLevel_AddPhysicles::open(ENERGY_DEPTH); }
void SelectModePanel::OnClickZandry() { TarnellSDK::ShowSignPage(); }
void SelectModePanel::OpenActivity() { TarnellSDK::openOldRank("", "role"); }
void SelectModePanel::Login() { SDKManager::channel().Login(); }
void SelectModePanel::OnClose() { after(EXIT_AFTER, &SelectModePanel::ShowExitGame); }
void SelectModePanel::ShowExitGame() {
    if (UIManager::instance->GetTopPanel() == &node())  // else he has gone on to another screen, which the question would cover
        SDKManager::channel().ExitGame();
}

// --- Editions ---

void SelectModePanel::CheckLoginBtn() {
    const bool waits = !DataController::s_Is_LoginSuccess();
    objPallorLoginBtn->setActive(waits && Data::getCurrentChannel() == GameChannel::PALLOR);
    objVeltisLoginBtn->setActive(waits && Data::getCurrentChannel() == GameChannel::Veltis包);
}
void SelectModePanel::CheckIosHandle() {
    const bool ios = DataController::IsIos();
    objMoreGame->setActive(false);  // where there are more games, it comes with the fan
    if (ios || !TarnellSDK::IsFeldra())
        objNewActivity->setActive(!ios);
    objDataRecoverBtn->setActive(ios);
}

void SelectModePanel::describe(Description<SelectModePanel>& d) {
    d.child("signIn/badge", &SelectModePanel::signInWaits);
    CHILDREN(d, view, friends, spineAdventure, spineClassic, spMusic, spNewActivity, spNewActivityTexture, objKefu, mech, month, objMoreGame,
             m_objectChanelZandry, objPallorLoginBtn, objVeltisLoginBtn, closeBtn, objNewActivity, objDataRecoverBtn, rlPallorChannelLogin,
             rlActivity, mTopAnima);
    FIELDS(d, buttonAnimas, UISnowfallTemplate, fVoiceLengthOfAnnimersory);
    MESSAGES(d, OnClickClassicMode, OnClickAdventureMode, OnClickSetting, OnClickMusicButton, OnClickAboutButton, OnClickHelpButton,
             OnClickServiceButton, OnClickMoreGame, OnClickSevenDayLogin, OnClickNewActivity, OnClickActivityCenter, OnClickVIP, OnClickMech,
             OnClickMonth, OnClickZandry, OnClickStore, OnClickLoginBtn, OnClickBuyPower, OnClickMoreGameButton, OnClickDataRecoverBtn, Login,
             OpenActivity, TestAd);
}
