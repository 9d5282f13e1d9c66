#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"

// Offers the hero whose weapon the player already owns.
class NoteBuyWeaponUI : public GameScreen<NoteBuyWeaponUI> {
public:
    static constexpr const char* Name = "NoteUnlockRoleUI";
    static void Show(WeaponId weapon, const CallBack_Void& callback);
    static void describe(Description<NoteBuyWeaponUI>& d);
};
