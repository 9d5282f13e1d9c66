#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
struct PayLogInfo;

// What the weapon screen offers for a weapon. CheckStep answers the first five.
enum class WeaponUpgradeStep {
    Step_None,                  // the hero has no weapon yet
    Step_Upgrade_DisplayModel,  // upgrade it; the next weapon is shown
    Step_Evolu,                 // it is at its highest level and can evolve
    Step_Upgrade_No_DisplayModel,
    Step_Max,  // the same without a next weapon
    Step_PreView_NextWeapon,
    Step_Call_Highest_Weapon
};
enum class WeaponDeal {
    Upgrade,  // one click
    Unlock,
    OneKey,    // all levels, and the next weapon
    Evolution  // the next weapon
};

// The one price rule for all that is done to weapons.
//
//     WeaponId weapon = …;
//     if (WeaponUpgradeController::dealPay(WeaponDeal::Evolution, weapon, {PayReason::Upgrade_Weapon, weapon.value, 1, 2, PayPos::武器界面}))
//         show(weapon);
class WeaponUpgradeController {
public:
    // Pays, tops up where the player is short, and carries it out. True: it is done, so there is nothing
    // to repeat. `weapon` is then the one to show: the next one after OneKey and Evolution. The callback
    // hears true of an unlocked weapon and of what was sold for money.
    static bool dealPay(WeaponDeal deal, WeaponId& weapon, const PayLogInfo& intent, const CallBack_Void_B& call = {});
    static WeaponUpgradeStep CheckStep(WeaponId weapon);
};
