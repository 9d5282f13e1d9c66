#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"

enum class EnterWeaponFrom { Normal, BOSS_ACTIVTTY, ACTIVITY_LEVEL, GameLevelPanel };

// The weapon screen: the player unlocks, upgrades, evolves and enchants the weapons of one hero.
class WeaponPropertyPanel : public GameScreen<WeaponPropertyPanel> {
public:
    static constexpr const char* Name = "WeapPropertyPanel";
    // On closing it shows the panel `fromName` again, if there is one, and calls `onCloseEvt`.
    static void Show(EnterWeaponFrom from, const std::string& fromName, const CallBack_Void& onCloseEvt, bool isGuidCollect);
    static void ShowForce(EnterWeaponFrom from, const std::string& fromName, const CallBack_Void& onCloseEvt, bool isGuidCollect, WeaponId weapon);
    static void describe(Description<WeaponPropertyPanel>& d);
};
