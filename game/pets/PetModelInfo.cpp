#include "game/pets/PetModelInfo.h"
#include "engine/draw/Particles.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Label.h"
#include "engine/widgets/Sprite.h"
#include "engine/widgets/Tween.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigItem.h"
#include "game/core/PayConfigManager.h"
#include "game/pets/PetTopInfo.h"
#include "game/pets/rules/DefaultPetModel.h"
#include "game/pets/rules/PetAnimaCtrl.h"
#include "game/pets/rules/PetManager.h"
#include "game/ui/animations/NimRotateGUI.h"

static constexpr int LAST_STAGE = 3;
static constexpr float LAST_STAGE_SCALE = 0.86f;  // keeps the tallest pets' heads below the ribbon with their name

void PetModelInfo::RefreshModels(const Pet& pet, bool isNext) {
    const PetShownModel figure = petModels.show(pet.id(), rlModelContainer->node());
    rlDownload->setActive(!figure.isPrefab);
    rlModelContainer->switchOn(false);
    rlModelContainer->node().setLocalTurn({});
    rlModelContainer->switchOn(figure.isPrefab);
    if (figure.isPrefab) {
        const int stage = pet.EvolveLevel() + int(isNext);
        figure.root()->setLocalScale(stage < LAST_STAGE ? 1 : LAST_STAGE_SCALE);
        return figure.petModel->BindPet(pet.id(), stage);
    }
    figure.defaultObj->breath.add(this, &PetModelInfo::breathe);
    figure.defaultObj->ResetAnim();
}
void PetModelInfo::breathe() { btnCallBreathAni->restart(); }
void PetModelInfo::setModelValid(bool state) { rlModelContainer->node().setActive(state); }

void PetModelInfo::showButtons(const Pet& pet) {
    const bool owned = PetManager::IsPetUnlock(pet.id());
    const Row<PetSkill> skill = PetManager::getPetSkill(pet.id());
    const Row<PayConfigItem> price = PayConfigManager::getPayConfig(pet.unlockPayConfigId);
    const bool hasFragments = price && price->buyInFragmentId > 0;  // a server's table may sell him for diamonds alone
    rlOpenEgg->setActive(!owned && hasFragments && pet.m_PetId <= PetTopInfo::LAST_PET_WITH_EGGS);
    rlSkill->setActive(owned && skill);
    if (skill)
        spSkill->setPicture(ItemManager::instance->GetItem(skill->itemId).spriteName);
}
void PetModelInfo::showStatus(const Pet& pet) {
    labFighting->node().setActive(PetManager::IsPetUnlock(pet.id()));
    labFighting->setText(PetManager::IsPetActivated(pet.id()) ? "出战中..." : "空闲中...");
}

void PetModelInfo::showLevelUpEffect(const Pet& pet, bool isEvolve) {
    if (const Ref<PetAnimaCtrl> model = modelOf(pet.id()))
        model->Refresh(pet.EvolveLevel());
    rlLevelUpEffect->restart();
    if (!isEvolve)
        return;
    rlEvolveEffect->restart();
    flash->restart();
}

void PetModelInfo::describe(Description<PetModelInfo>& d) {
    FIELDS(d, btnCallBreathAni);
    CHILDREN(d, rlModelContainer, rlSkill, rlOpenEgg, rlDownload, spSkill, labFighting, rlLevelUpEffect, rlEvolveEffect, flash);
}
