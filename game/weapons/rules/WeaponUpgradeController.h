#pragma once
#include "game/core/Callback.h"
#include "game/core/GameEventDispatcher.h"
#include "game/core/Ids.h"

// What the weapon screen offers for a weapon. CheckStep answers the first five.
enum class WeaponUpgradeStep {
    Step_None,                     // the hero has no weapon yet
    Step_Upgrade_DisplayModel,     // upgrade it; the next weapon is shown
    Step_Evolu,                    // it is at its highest level and can evolve
    Step_Upgrade_No_DisplayModel,  // upgrade it; it is the last of its chain
    Step_Max,
    Step_PreView_NextWeapon,
    Step_Call_Highest_Weapon
};

// What is bought. Without a flag it is one upgrade click; of several flags the first counts.
struct WeaponDeal {
    bool evolution = false;  // the next weapon
    bool oneKey = false;     // all levels, and the next weapon
    bool unlock = false;
    bool discount = false;  // the discount's own key was tapped, which names its price: an unlock or `oneKey`
};

// The player was short for the deal with this request code and has been topped up. Whoever owns the code may
// repeat the deal with `force`. It is raised inside dealPay.
struct WeaponTopUpEvent : GameEvent {
    static constexpr const char* TAG = "WeaponTopUpEvent";
    enum Request { UNLOCK = 210, UPGRADE = 255, ONE_KEY = 270, EVOLVE = 280 };
    int requestCode;
    explicit WeaponTopUpEvent(int requestCode) : GameEvent(TAG), requestCode(requestCode) {}
};

// The one price rule for all that is done to weapons. Record the spend intent first.
//
//     if (WeaponUpgradeController::dealPay(REQUEST, false, {.evolution = true}, weapon))
//         show(weapon);
class WeaponUpgradeController {
public:
    // True if the deal was carried out; `weapon` is then the one to show, which is the next one after an evolution.
    // A player who is short gets a tip and one top-up, and the answer is false. With `force` he is topped up until
    // he can pay, and the deal goes through. `call` gets true for a paid unlock and for any deal that was paid with money.
    static bool dealPay(int requestCode, bool force, WeaponDeal deal, WeaponId& weapon, const CallBack_Void_B& call = {});
    static int priceOf(WeaponDeal deal, WeaponId weapon);  // a row of the price table; 0 if there is no such deal
    static WeaponUpgradeStep CheckStep(WeaponId weapon);
};
