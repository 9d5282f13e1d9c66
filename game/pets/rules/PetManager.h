#pragma once
#include "engine/data/Table.h"
#include "game/core/Ids.h"
#include "game/pets/rules/Pet.h"
#include "game/pets/rules/PetInf.h"
#include "game/pets/rules/PetLevelConfig.h"
#include "game/pets/rules/PetSkill.h"

// The catalogue of pets, which one is taken along, and the one place where a pet's progress changes.
// What costs something goes through PetUpgradeController, which takes the price and then calls this.
//
// Pets run from 31 without a gap, so all pets are
//
//     for (int i = 0; i < PetManager::GetPetTotalCount(); ++i) … idOf(PetIndex(i))
//
// Each question costs a look-up, so ask again instead of keeping answers. Rows may be replaced while the
// game runs: keep ids, never rows.
class PetManager : public Current<PetManager> {
public:
    struct Screens {
        PetInf* operator->() const;
    };
    static constexpr Screens mInf{};  // never null: before RegisterInf() its methods do nothing

    PetManager();
    ~PetManager();
    static PetManager& SharedPetManager() { return current(); }
    static void Initialize();              // at the start: readies the models and the eggs, and equips the pet that was equipped
    static void RegisterInf(PetInf* inf);  // null before the implementation is destroyed
    static bool IsQuarleChannel();
    static PetId idOfAny(PetId pet);  // some callers pass a pet's index in place of its id

    static Row<Pet> getPet(PetId pet);
    static Row<PetSkill> getPetSkill(PetId pet);
    static Row<PetLevelConfig> getLevelConfig(PetId pet, int level);                      // null past its last level
    static Row<PetSkillLevelConfig> getSkillLevelConfig(PetId pet, int level, bool max);  // max: past the last one, the last one
    static int GetPetTotalCount();
    static bool IsPetUnlock(PetId pet);
    static bool hasOwnedPet(PetId pet) { return IsPetUnlock(pet); }
    static bool hasOwnedAllPet();
    static bool hasBoughtPetGift();  // decided once, at the first call: the first five pets were owned
    static void setPetGiftHasBought();

    // Stages of a pet at a level.
    static Row<EvolveInfo> getEvolutionData(PetId pet, int level);     // the next one; null after the last
    static Row<EvolveInfo> getPreEvolutionData(PetId pet, int level);  // the one it is in; null at level 0
    static bool IsEvolveLevel(PetId pet, int level);                   // it waits there until it is evolved

    // The pet that is taken along. Raises PetEquipeStatusChangeEvent with the pet that is along then: one
    // whose model isn't on this device changes nothing.
    static PetId m_ActivePetId();           // none: the hero runs alone
    static void setActivePetId(PetId pet);  // only saves it: no skill is granted and no event raised
    static void ActivatePet(PetId pet);     // grants its skill as well
    static void DeactivatePet() { ActivatePet({}); }
    static bool IsPetActivated(PetId pet);

    // Changes without any price. Each raises PetUpgradeEvent.
    static void UpgradePet(PetId pet, int steps);         // steps of its level, not levels: one level higher at most
    static void QuickUpgradePet(PetId pet, int toLevel);  // all steps at once; a pet that isn't owned is granted
    static void EvolvePet(PetId pet);                     // into its next stage
private:
    struct Inner;
    Inner* const inner;
};
