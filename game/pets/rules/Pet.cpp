#include "game/pets/rules/Pet.h"
#include "engine/scene/Description.h"
#include "game/core/ItemManager.h"

const std::string& Pet::m_Name() const { return ItemManager::instance->GetItem(m_PetId).name; }
int Pet::m_Level() const { return ItemManager::instance->level(m_PetId); }
int Pet::EvolveLevel() const { return 0; }
float Pet::GetAttack(int) const { return 0; }
int Pet::getSecondLevel(int) const { return 0; }
void Pet::SaveSencondLevel(int, int) const {}
void Pet::describe(Description<Pet>& d) {
    d.field("m_PetId", &Pet::m_PetId).field("m_Sex", &Pet::m_Sex).field("m_Version", &Pet::m_Version).field("m_BuffId", &Pet::m_BuffId)
        .field("m_SkillId", &Pet::m_SkillId).field("m_IsExclusive", &Pet::m_IsExclusive).field("mExclusiveHeroId", &Pet::mExclusiveHeroId)
        .field("m_ModelPrefabName", &Pet::m_ModelPrefabName).field("m_Flag", &Pet::m_Flag).field("unlockPayConfigId", &Pet::unlockPayConfigId)
        .field("downloadDesc", &Pet::downloadDesc).field("levelStr", &Pet::levelStr).field("evolveLevelStr", &Pet::evolveLevelStr)
        .field("attackInit", &Pet::attackInit).field("attackLevelUp", &Pet::attackLevelUp);
}
