#pragma once
#include "game/ads/VideoInstead.h"
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/dialogs/OnNoticeEvent.h"
#include "game/ui/GameScreen.h"
#include "game/weapons/WeaponPanelPosion.h"
#include "game/weapons/rules/WeaponUpgradeController.h"
class CheapBuy;
class Effect;
class EnchantPage;
class GuideFinger;
class WeaponPage;
struct PayLogInfo;
struct WeaponUpgradeEvent;

enum class EnterWeaponFrom { Normal, BOSS_ACTIVTTY, ACTIVITY_LEVEL, GameLevelPanel };  // the last opens the enchant page at once
enum class GuidStep { Collect, Back, Finish };                                         // of the guide to the first weapon

// The weapon screen: the player unlocks, upgrades, evolves and enchants the weapons of one hero. This class keeps the
// step and carries out the deals; WeaponPage and EnchantPage show its two pages.
//
// On closing it shows the panel `fromName` again, unless a run is loaded, and calls `onCloseEvt`.
class WeaponPropertyPanel : public GameScreen<WeaponPropertyPanel>, public OnNoticeEvent {
public:
    static constexpr const char* Name = "WeapPropertyPanel";
    static constexpr int REQ_UNLOCK_ROLE = 2;

    // On the current hero's weapon. With `isGuidCollect` a finger leads through one deal and back.
    static void Show(EnterWeaponFrom from, const std::string& fromName, const CallBack_Void& onCloseEvt, bool isGuidCollect);
    // On this weapon, or on a later one of its chain if the player is past it.
    static void ShowForce(EnterWeaponFrom from, const std::string& fromName, const CallBack_Void& onCloseEvt, bool isGuidCollect, WeaponId weapon);

    WeaponId mCurWeapInfo;  // the weapon that the page is about
    EnterWeaponFrom from = EnterWeaponFrom::Normal;
    Ref<CheapBuy> CheapBuy_BuyWeapon, CheapBuy_OneKey;

    void RefreshPage();
    void SetStep(WeaponUpgradeStep step);
    void checkStep();
    void setStep(GuidStep step);
    void ShowWeapon(WeaponId weapon, bool show);
    // Plays the part's intro or outro; with `force` it switches at once. An unknown position is ignored.
    void SetPositionVisiable(WeaponPanelPosion position, bool visible, bool force = false);
    void OnClickShowNextWeapon();
    void OnClickShowPreWeapon();
    void OnClickShowEnchantPage();
    void ShowSnow();
    void ClearSnowTag();
    void DestoryModel();

    void OnClickUpgrade();
    void OnClickOneKeyUpgrade() { dealOneKeyUpgrade(false); }
    void OnClickCheapUnlock();
    void OnClickCheapOneKey();
    void dealUnLock(bool force);
    void dealUpgrade(bool force);
    void dealEvolution(bool force);
    void dealOneKeyUpgrade(bool force);
    void dealUnlockRole(bool force);
    void CheckNeedNoteUnlockRole();
    void OnConfirm(int requestCode) override;

    void OnClickAddCoin();
    void OnClickAddDiamond() { OnClickAddCoin(); }
    void OnBackFromShop();
    void OnClickSkill1() { showSkillOf(0); }
    void OnClickSkill2() { showSkillOf(1); }
    void OnClickOpenEgg();
    void OnClickDownLoadModel();
    void OnClickPlayAndroidVideoBtn();
    void OnClickPlayVideoBtn();
    void OnClose() override;

    void setUp() override;
    void enabled() override;
    void refresh() override;
    void disabled() override;
    static void describe(Description<WeaponPropertyPanel>& d);

private:
    static Ref<WeaponPropertyPanel> openOn(WeaponId forced, int depth, EnterWeaponFrom from, const std::string& fromName, bool isGuidCollect);
    void takeUpWeapon();
    void offerDiscounts();
    void CheckIosHandle();
    void leave();
    bool dealPay(int requestCode, bool force, WeaponDeal deal, PayLogInfo intent);
    void afterVideo();
    void showSkillOf(int weaponIndex);
    Routine hideEffectBehindPrompt();
    void OnUpgradeListener(WeaponUpgradeEvent& event);
    void OnTopUp(WeaponTopUpEvent& event);

    HeroId curRoleId;
    WeaponId forceWeaponId;  // what ShowForce asked for; it holds until the page begins anew
    WeaponUpgradeStep mCurStep = WeaponUpgradeStep::Step_None;
    WeaponUpgradeStep mSencondStep = WeaponUpgradeStep::Step_None;  // in the preview: the step of the next weapon
    bool isForceCollect = false;
    VideoInstead video{IosVideoType::武器界面};  // of the first weapon
    std::string fromPanelName;
    CallBack_Void onBackEvt;

    std::vector<Ref<Node>> objMaps;  // by WeaponPanelPosion
    Ref<WeaponPage> page;
    Ref<EnchantPage> enchantPage;
    Ref<GuideFinger> mFinger;
    Ref<Effect> upgradeEffect;
    Ref<Node> btnBack, btnUpgrade, objBtnUpgrade, objAndroidVideoBtn, objIosVideoBtn, rlBackEffect;
};
