#pragma once
#include "game/core/Callback.h"
#include "game/core/Ids.h"
#include "game/ui/GameScreen.h"

enum class SELECT_INDEX { None, NORMAL, ROLE5, UPGRADE, WAKE };  // the sections of the hero screen

// The hero screen: the player browses, unlocks, upgrades and wakes heroes, and sets out with one.
class RolePropertyPanel : public GameScreen<RolePropertyPanel> {
public:
    static constexpr const char* Name = "RolePropertyPanel";
    // On closing it shows the panel `fromName` again, if there is one, and calls `onCloseEvt`.
    static void Show(SELECT_INDEX index, const std::string& fromName, const CallBack_Void& onCloseEvt, bool canGoStart, bool forceUpgrade = false);
    static HeroId GetRoleID();  // the hero on the screen while it is open, else the current one
    static void describe(Description<RolePropertyPanel>& d);
};
