#include "game/heroes/HeroCompanion.h"
#include "engine/base/Logging.h"
#include "engine/scene/Description.h"
#include "game/battle_screens/UIPVESelect.h"
#include "game/core/ItemID.h"
#include "game/pets/PetView.h"
#include "game/pets/UIPetMain.h"
#include "game/pets/eggs/EggRewardUI.h"
#include "game/pets/rules/PetAnimaCtrl.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetModelManager.h"

static constexpr float FLOURISH_AFTER = 2;  // seconds: it answers the hero's own

void HeroCompanion::RefreshActitvityPet() {
    const PetId pet = PetManager::m_ActivePetId();
    if (pet.value > 0 && PetModelManager::HasPetModel(pet))
        RefreshModels(pet);
    else
        rlModelContainer->hide();
}

void HeroCompanion::RefreshModels(PetId pet) {
    rlModelContainer->show(pet);
    untilFlourish = FLOURISH_AFTER;
}

void HeroCompanion::interfaceStep(float dt) {
    if (untilFlourish > 0 && (untilFlourish -= dt) <= 0 && rlModelContainer->controller())
        rlModelContainer->controller()->PlayWeaponSelect();
}

template <class Screen> static bool isActive() { return Screen::instance && Screen::instance->node().shown(); }

void HeroCompanion::equipOwnPet(PetId pet) {
    if (EggRewardUI::isOpen() || isActive<UIPetMain>() || isActive<UIPVESelect>())
        return;
    const bool fallsBack = UIPVESelect::instance && !PetModelManager::HasPetModel(pet);
    PetManager::ActivatePet(fallsBack ? PetId(ItemID::Pet1) : pet);
    logInfo("更换了激活的宠物{}", PetManager::m_ActivePetId().value);
}

void HeroCompanion::describe(Description<HeroCompanion>& d) { CHILDREN(d, rlModelContainer); }
