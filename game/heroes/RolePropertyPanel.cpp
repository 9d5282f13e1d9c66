#include "game/heroes/RolePropertyPanel.h"
#include "engine/scene/Description.h"
#include "game/core/GameDataManager.h"

void RolePropertyPanel::Show(SELECT_INDEX, const std::string&, const CallBack_Void&, bool, bool) { open(); }
HeroId RolePropertyPanel::GetRoleID() { return HeroId(GameDataManager::getCurrentRoleId()); }

void RolePropertyPanel::describe(Description<RolePropertyPanel>& d) { d.plain(); }
