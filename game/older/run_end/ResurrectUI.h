#pragma once
#include "game/core/Ids.h"
#include "game/shop/NoticeItem.h"
#include "game/ui/GameScreen.h"

class Button;
class GuideFinger;
class HeroView;
class Label;
class WeaponView;
struct ItemUpgradeEvent;

// The older revive dialog: it sells a revival, and suggests an upgrade. At his first death a beginner is guided through the
// upgrade first.
class ResurrectUI : public GameScreen<ResurrectUI> {
public:
    static constexpr const char* Name = "ResurrectUI";

    void OnContinue() { dealContinue(false); }
    void dealContinue(bool force);  // `force`: the price was paid with a top-up
    void OnDealRole();              // the upgrade button, on the hero's page
    void OnDealWeapon();            // the upgrade button, on a weapon's page
    void onBackEvt();               // the player returns from there
    void OnClose() override;

    void RefreshPage();
    void RefreshRoleModel(HeroId role);
    void RefreshWeaponModel(WeaponId weapon);
    void RefreshNormalPage();  // nothing is left to improve

    void setUp() override;
    void enabled() override;
    static void describe(Description<ResurrectUI>& d);

private:
    void OnUpgrade() { aboutWeapon() ? OnDealWeapon() : OnDealRole(); }
    void showModel(bool ofWeapon);
    void showHero(HeroId role);
    void stepAside();
    void suggest(const char* caption, const char* note, const char* message, int levelsLeft);
    void showGuide();
    void OnUpgradeEvent(ItemUpgradeEvent& event);
    bool aboutWeapon() const { return notice == NoticeType::Upgrade_Weapon || notice == NoticeType::Collect_Weapon; }

    Ref<Button> btnUpgrade;
    Ref<Node> btnContinue, rlNums, rlLevel, rlSelect;
    Ref<GuideFinger> objFinger;
    Ref<Label> labNum, labMsg, labRate, labNote;
    Ref<HeroView> tranModel;
    Ref<WeaponView> tranWeapon;
    NoticeType notice = NoticeType::NORMAL;
    Vec3 continuePlace;
    bool forceUpgrade = false, wasAway = false;
};
