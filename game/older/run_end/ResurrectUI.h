#pragma once
#include "game/facade/DataController.h"
#include "game/shop/NoticeItem.h"
#include "game/ui/GameScreen.h"

class Button;
class HeroView;
class Label;
class WeaponView;
struct ItemUpgradeEvent;

// The older revive dialog: a revival for an item or diamonds, beside a suggestion of what to improve. A beginner's first
// death leads him through the upgrade first.
class ResurrectUI : public GameScreen<ResurrectUI> {
public:
    static constexpr const char* Name = "ResurrectUI";

    void OnContinue() { dealContinue(false); }
    void dealContinue(bool force);  // forced: after a top-up, for nothing more
    void OnUpgrade();
    void OnClose() override;

    void setUp() override;
    void enabled() override;
    static void describe(Description<ResurrectUI>& d);

private:
    void RefreshPage();
    void showHero(bool suggests);
    void RefreshWeaponModel();
    void suggest(const char* caption, const char* note, const char* message, int levelsLeft);
    void pointAt(Node& button);
    void onBackEvt();
    void OnUpgradeEvent(ItemUpgradeEvent& event);
    bool aboutWeapon() const { return notice == NoticeType::Upgrade_Weapon || notice == NoticeType::Collect_Weapon; }

    Ref<Button> btnUpgrade;
    Ref<Node> btnContinue, rlNums, rlLevel, rlSelect, objFinger;
    Ref<Label> labNum, labMsg, labRate, labNote;
    Ref<HeroView> tranModel;
    Ref<WeaponView> tranWeapon;
    NoticeType notice = NoticeType::NORMAL;
    Vec3 continuePlace;
    bool forceUpgrade = false, wasAway = false;
};
