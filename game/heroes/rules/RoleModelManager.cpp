#include "game/heroes/rules/RoleModelManager.h"
#include "engine/scene/Description.h"

Ref<RoleModelManager> RoleModelManager::instance;

bool RoleModelManager::HasRoleModel(HeroId) const { return false; }
bool RoleModelManager::IsAllRoleLoaded() const { return false; }
RoleModelItem RoleModelManager::loadRoleModel(HeroId, Node&, RoleFigure) { return {}; }
Ref<Node> RoleModelManager::LoadWeaponPrefab(WeaponId, Node&) { return {}; }
std::string RoleModelManager::LoadSkillControlData() const { return {}; }
void RoleModelManager::addMechAnimation(ClipPlayer&) const {}
void RoleModelManager::PlayMechAnimation(ClipPlayer&, float) const {}
void RoleModelManager::Initialize() {}
void RoleModelManager::describe(Description<RoleModelManager>& d) { d.plain(); }
