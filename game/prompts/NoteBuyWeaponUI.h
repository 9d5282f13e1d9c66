#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"
class HeroView;
class CentredRow;
class Label;
class Sprite;
struct ItemUpgradeEvent;

// Offers the hero whose weapon the player owns already. It closes when any hero is unlocked or upgraded.
// The callback comes however it closes.
class NoteBuyWeaponUI : public GameScreen<NoteBuyWeaponUI> {
public:
    static constexpr const char* Name = "NoteUnlockRoleUI";

    static void Show(WeaponId weapon, const CallBack_Void& callback);
    void UnLockRole();
    void Back();
    void Refuse() { Back(); }
    void OnClose() override { Back(); }

    void setUp() override;
    void refresh() override;  // the price
    static void describe(Description<NoteBuyWeaponUI>& d);

private:
    void Refresh(WeaponId weapon);
    void OnUpgradeEvent(ItemUpgradeEvent& event);

    HeroId curWeaponRoleId;
    CallBack_Void onCloseEvt;
    Ref<Label> labTitle, labMsg, labSkill, labPower, labNextWeapon, unlockPayLabel, unlock315Label;
    Ref<Sprite> spWeapon, spNextWeapon;
    Ref<CentredRow> face;  // of the unlock button
    Ref<HeroView> view;
};
