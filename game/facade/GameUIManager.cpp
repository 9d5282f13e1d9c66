#include "game/facade/GameUIManager.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/core/RunChoice.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/GameLevelOverUI.h"
#include "game/pets/rules/PetManager.h"
#include "game/prompts/CollectWeaponUI.h"
#include "game/run_screens/ScoreCountUI.h"
#include "game/sdk/TarnellSDK.h"
#include "game/shop/NoticeBuyPetUI.h"
#include "game/ui/UIManager.h"

using Data = GameDataManager;

// A weapon that the hero found in the run, if he has none of his own. The cell counts from 1.
static WeaponId weaponMet() {
    const HeroId hero(Data::getCurrentRoleId());
    const int place = Data::getVali(G_DataType::Tmp_Data2) - 1;
    return place >= 0 && RoleConfig::getRoleWeaponIndex(hero) <= 0 ? RoleConfig::getRoleWeaponIdByIndex(hero, place) : WeaponId();
}
// A pet that he met and that can still be bought or evolved. The cell counts from 1, or holds the item's id.
static PetId petMet() {
    const int met = Data::getVali(G_DataType::Tmp_Data3);
    const PetId pet = met < ItemID::Pet1 ? idOf(PetIndex(met - 1)) : PetId(met);
    const Row<Pet> row = PetManager::getPet(pet);
    return row && (!PetManager::hasOwnedPet(pet) || PetManager::getEvolutionData(pet, row->m_Level())) ? pet : PetId();
}

void GameUIManager::TryShowResult() {
    const bool offers = Data::getCurrentChannel() != GameChannel::纯净包 && !TarnellSDK::UseValidateUI();
    if (const WeaponId weapon = weaponMet(); offers && weapon)
        CollectWeaponUI::Show(weapon);
    else if (const PetId pet = petMet(); offers && pet)
        NoticeBuyPetUI::Show(pet, PetManager::hasOwnedPet(pet), true);
    else
        ShowResult();
}
void GameUIManager::ShowResult() {
    if (RunChoice::current().kind == RunChoice::Endless)
        ScoreCountUI::open();
    else
        GameLevelOverUI::Show();
}
