#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/dialogs/NoticeUI.h"
#include "game/ui/GameScreen.h"

class Effect;
class GuideFinger;
class HeroBrowser;
class HeroCompanion;
class HeroOffers;
class HeroPages;
class HeroView;
class TouchArea;
struct ItemCountChangeEvent;
struct ItemUpgradeEvent;

enum class SELECT_INDEX { None, NORMAL, ROLE5, UPGRADE, WAKE };  // the sections of the hero screen
enum class NoteStep { StartGame, Upgrade, Back };                // where its guide finger points

// The hero screen: the player browses, unlocks, upgrades and wakes heroes, and sets out with one. This class keeps the
// section and the hero and answers the buttons. HeroPages shows the sections, HeroDeals sells, HeroBrowser takes swipes,
// HeroCompanion shows the pet, and HeroOffers has the packs.
//
//     RolePropertyPanel::Show(SELECT_INDEX::UPGRADE, "", [this] { comeBack(); }, false);
class RolePropertyPanel : public GameScreen<RolePropertyPanel>, public OnNoticeEvent {
public:
    static constexpr const char* Name = "RolePropertyPanel";
    static constexpr int REQ_CALL_ROLE = 2, REQ_ROLE_FLAG = 3, REQ_UNLOCK_ROLEE = 4;

    // On closing it shows the panel `fromName` again, if there is one, and calls `onCloseEvt`. Without `canGoStart` it stays
    // with one hero and starts no game. With `forceUpgrade` it can't be left before the player has taken one free level.
    static void Show(SELECT_INDEX index, const std::string& fromName, const CallBack_Void& onCloseEvt, bool canGoStart, bool forceUpgrade = false);
    static void Prepare();      // so that it then opens at once
    static HeroId GetRoleID();  // the hero on the screen while it is shown, else the current one
    static int wingValue();     // the strength of the current hero's wings in a run; 0 before he is woken
    bool isUIActive() const { return node().shown(); }
    int GetWakeState() const { return wakeState; }  // 1 while the wake page offers the super wake

    void SetCurrentSelectIndex(SELECT_INDEX index);
    void RefreshRolePanelData();
    void ShowRoleModel();
    void RefreshActitvityPet();
    void DestroyPanel();  // frees the hero models
    void ShowSnow();
    void ClearSnowTag();

    void OnClickShowPreRole() { browse(-1); }
    void OnClickShowNextRole() { browse(1); }
    void OnClickShowUpgradePage();
    void OnClickShowSuperWakeUp();
    void OnClickWakeIcon();
    void OnClickRoleFlag1() { describeElement(HeroIndex(0)); }
    void OnClickRoleFlag2() { describeElement(HeroIndex(1)); }
    void OnClickRoleFlag3() { describeElement(HeroIndex(2)); }
    void OnClickRoleFlag4() { describeElement(HeroIndex(3)); }

    // The deals for the shown hero. With `force`, a price in money counts as already paid.
    void dealUnlockRole(bool force);
    void dealUpgradeRole(bool force);
    void dealOneKeyWakeUp(bool force);
    void dealOneKeyUpgrade(bool force);
    void dealCallRole(bool force);
    void OnClickUnlockRole() { dealUnlockRole(false); }
    void UpgradeRole() { dealUpgradeRole(false); }
    void OneKeyUpgrade();
    void OneKeyWakeUp() { dealOneKeyWakeUp(false); }
    void WakeUpRole();
    void OnClickCheapBuy();
    void OnClickCallRole();
    void OnClickBuyAllRole();
    void OnConfirm(int requestCode) override;

    bool CheckRoleModel();  // whether the player can set out with the hero; if not, he is told why
    void OnClickStartGame();
    void OnClickEnterPVP();
    void OnClickShowWeaponPage();
    void OnClickShowPetPage();
    void OnClickDownLoadModel();
    void OnClickBuyCoin();
    void OnClickBuyDiamond() { OnClickBuyCoin(); }
    void OnClose() override;

    void setUp() override;
    void enabled() override;
    void refresh() override;
    void interfaceStep(float dt) override;
    static void describe(Description<RolePropertyPanel>& d);

private:
    Routine prepareMore();
    void select(HeroId hero);
    void browse(int by);
    void ChangePoint();
    void checkFinger(NoteStep step);
    void offerDiscount();
    void afterUnlock();
    void describeElement(HeroIndex index);
    void askWithCode(const NoticeWords& words, bool twoButtons, int requestCode);
    void leave();
    void dealRealIntoGame();
    void OnItemCountChange(ItemCountChangeEvent& event);
    void OnItemUpgrade(ItemUpgradeEvent& event);
    bool onPackPage() const;
    bool mustUpgrade() const { return isForceUpgrade && !isUpgrade; }
    int level() const;

    std::string fromPanelName;
    CallBack_Void onBackEvt;
    bool canGoStart = true;
    bool isForceUpgrade = false, isUpgrade = true;  // the second is false until the forced level is taken
    SELECT_INDEX mCurSelectIndex = SELECT_INDEX::None;
    HeroId mCurSelectRoleId{100};
    int wakeState = 0;
    float sinceVoice = 0;  // seconds on the upgrade page

    Ref<HeroPages> pages;
    Ref<HeroBrowser> browser;
    Ref<HeroOffers> offers;
    Ref<HeroCompanion> petUI;
    Ref<HeroView> view;
    Ref<GuideFinger> objFinger;
    Ref<Effect> upgradeEffect;
    Ref<TouchArea> turner;
    Ref<Node> btnBack, btnLevelUp, btnStartGame, BtnDownLoadRoleModel, rlBackEffect;
};
