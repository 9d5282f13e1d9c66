#include "game/pets/PetLogoInfo.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Skeleton2D.h"
#include "engine/widgets/Sprite.h"
#include "game/pets/rules/PetAnimaCtrl.h"
#include "game/pets/rules/PetSpineAnimationManager.h"

static constexpr float MODEL_SCALE = 0.5f, LAST_MODEL_SCALE = 0.34f;  // the last stage is too tall for the card otherwise
static constexpr int LAST_STAGE = PetSpineAnimationManager::PET_STAGES;
static constexpr float STANDS_STILL = 4;  // seconds, so that it doesn't move in step with the large model

void PetLogoInfo::showNothing() {
    obj = {};
    spLogo->node().setActive(false);
    petSkeAnim->node().setActive(false);
    petModelContainer->setActive(false);
}
void PetLogoInfo::showSprite(const std::string& name) {
    showNothing();
    spLogo->node().setActive(true);
    if (!name.empty())
        spLogo->setPicture(name);
}
void PetLogoInfo::showSkeleton(PetId pet, int stage) {
    showNothing();
    if (PetSpineAnimationManager::current().LoadPetSpineAnimAsset(*petSkeAnim, indexOf(pet), stage))
        petSkeAnim->play(PetSpineAnimationManager::IDLE, true);
}
void PetLogoInfo::RefreshModelsInNext(PetId pet, int stage) {
    showNothing();
    petModelContainer->setActive(true);
    const PetShownModel figure = petModelsInNext.show(pet, *petModelContainer);
    figure.root()->setLocalPosition({});
    figure.root()->setLocalScale(stage < LAST_STAGE ? MODEL_SCALE : LAST_MODEL_SCALE);
    if (!(obj = figure.petModel))
        return;
    obj->changeAuto(false);
    obj->BindPet(pet, stage);
    obj->Stop();
    cancel(&PetLogoInfo::PlayAnima);
    after(STANDS_STILL, &PetLogoInfo::PlayAnima);
}

void PetLogoInfo::PlayAnima() {
    if (obj)
        obj->PlayPetAnima();
}
void PetLogoInfo::stopModel(PetId pet) {
    if (const Ref<PetAnimaCtrl> model = petModelsInNext.modelOf(pet))
        model->Stop();
}

void PetLogoInfo::describe(Description<PetLogoInfo>& d) { CHILDREN(d, spLogo, petSkeAnim, petModelContainer); }
