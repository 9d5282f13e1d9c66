#include "game/pets/rules/PetManager.h"

struct PetManager::Inner {
    PetInf nobody;
};
PetManager::PetManager() : inner(new Inner) {}
PetManager::~PetManager() { delete inner; }
void PetManager::Initialize() {}
Row<Pet> PetManager::getPet(PetId) { return {}; }
Row<PetSkill> PetManager::getPetSkill(PetId) { return {}; }
Row<PetLevelConfig> PetManager::getLevelConfig(PetId, int) { return {}; }
Row<PetSkillLevelConfig> PetManager::getSkillLevelConfig(PetId, int, bool) { return {}; }
int PetManager::GetPetTotalCount() { return 0; }
bool PetManager::IsPetUnlock(PetId) { return false; }
bool PetManager::hasOwnedAllPet() { return false; }
bool PetManager::hasBoughtPetGift() { return false; }
void PetManager::setPetGiftHasBought() {}
bool PetManager::IsQuarleChannel() { return false; }
Row<EvolveInfo> PetManager::getEvolutionData(PetId, int) { return {}; }
Row<EvolveInfo> PetManager::getPreEvolutionData(PetId, int) { return {}; }
bool PetManager::IsEvolveLevel(PetId, int) { return false; }
PetId PetManager::m_ActivePetId() { return {}; }
void PetManager::ActivatePet(PetId) {}
void PetManager::UpgradePet(PetId, int) {}
void PetManager::QuickUpgradePet(PetId, int) {}
void PetManager::EvolvePet(PetId) {}
