#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/core/PayConfigItem.h"

// Any other value means one upgrade step of the weapon.
enum class WeaponPayByType { 武器进化, 武器一键升级, 武器解锁 };

// Five fixed deals, for screens that sell on the spot. Each takes its price, tops up by its own amounts when the player is
// short, and grants in the same call. A callback only ever hears true. With `force` a price in money counts as paid.
struct NewPayManager {
    static constexpr int REVIVAL_DIAMONDS = 50;

    static void dealUnlockRole(HeroId id, bool force, const CallBack_Void_B& call);
    // These two end after a top-up, so the player taps again.
    static void dealOneKeyWakeUp(HeroId id, bool force, const CallBack_Void_B& call);
    static bool dealWeaponPay(int requestCode, WeaponId id, WeaponPayByType type, bool force, const CallBack_Void_B& call);
    // This and the weapon deal return true only if the player could pay at once, without a top-up or a sale for money.
    static bool dealPetPay(Row<PayConfigItem> config, PetId id, bool unlock, bool quick, bool evolve, int toLevel, bool force,
                           const CallBack_Void_B& call);
    static void dealResurrectPay(const CallBack_Void_B& call);
};
