#pragma once
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"

// Offers the weapon that the hero found in a run. The result of the run follows when it closes.
class CollectWeaponUI : public GameScreen<CollectWeaponUI> {
public:
    static constexpr const char* Name = "CollectWeaponUI";
    static void Show(WeaponId weapon);
    static void describe(Description<CollectWeaponUI>& d);
};
