#include "game/facade/GameUIManager.h"
#include "game/core/GameDataManager.h"
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/level_map/GameLevelOverUI.h"
#include "game/pets/rules/PetManager.h"
#include "game/run_screens/ScoreCountUI.h"
#include "game/sdk/TarnellSDK.h"
#include "game/ui/UIManager.h"

using Data = GameDataManager;

// One that the hero found on the road, while he has none of his own. The cell counts from 1.
static WeaponId weaponMet() {
    const HeroId hero(Data::getCurrentRoleId());
    const int place = Data::getVali(G_DataType::Tmp_Data2) - 1;
    return place >= 0 && RoleConfig::getRoleWeaponIndex(hero) <= 0 ? RoleConfig::getRoleWeaponIdByIndex(hero, place) : WeaponId();
}
// One that he met, and that is still to be had or to be evolved. The cell counts from 1, or holds the item.
static PetId petMet() {
    const int met = Data::getVali(G_DataType::Tmp_Data3);
    const PetId pet = met < ItemID::Pet1 ? idOf(PetIndex(met - 1)) : PetId(met);
    const Row<Pet> row = PetManager::getPet(pet);
    return row && (!PetManager::hasOwnedPet(pet) || PetManager::getEvolutionData(pet, row->m_Level())) ? pet : PetId();
}
static bool offer(const char* panel, int itemId) {
    if (Data::getCurrentChannel() == GameChannel::纯净包 || TarnellSDK::UseValidateUI() || !UIManager::Exists(panel))
        return false;
    UIManager::instance->ShowPanel(panel, Depth::onTop());
    UIManager::instance->CallPanelFunction(panel, "ShowPage", itemId);
    return true;
}

void GameUIManager::TryShowResult() {
    const WeaponId weapon = weaponMet();
    const PetId pet = petMet();
    if (!(weapon ? offer("CollectWeaponUI", weapon.value) : pet && offer("NoticeBuyPetUI", pet.value)))
        ShowResult();
}
void GameUIManager::ShowResult() {
    if (Data::getVali(G_DataType::Game_Level) == ENDLESS)
        UIManager::instance->ShowPanel(ScoreCountUI::Name);
    else
        GameLevelOverUI::Show();
}
