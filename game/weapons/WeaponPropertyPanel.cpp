#include "game/weapons/WeaponPropertyPanel.h"
#include "engine/scene/Description.h"

void WeaponPropertyPanel::Show(EnterWeaponFrom, const std::string&, const CallBack_Void&, bool) { open(); }
void WeaponPropertyPanel::ShowForce(EnterWeaponFrom, const std::string&, const CallBack_Void&, bool, WeaponId) { open(); }

void WeaponPropertyPanel::describe(Description<WeaponPropertyPanel>& d) { d.plain(); }
