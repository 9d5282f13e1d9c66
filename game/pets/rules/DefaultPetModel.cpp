/*
 * Runs a timed cycle through the phases Leap, Landing and Idle. BindPet sets the picture, then
 * ResetAnim tries to load the animation and starts the cycle if that succeeds, after which
 * interfaceStep moves it on. Otherwise the phase stays Still and the picture remains.
 */
#include "game/pets/rules/DefaultPetModel.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Skeleton2D.h"
#include "engine/widgets/Sprite.h"
#include "game/core/ItemManager.h"
#include "game/pets/rules/PetSpineAnimationManager.h"

static constexpr float LANDING = 0.3f;  // the last seconds of the leap
static constexpr float IDLE_LOOPS = 6;

void DefaultPetModel::BindPet(PetId pet) {
    petId = pet;
    spLogo->setPicture(ItemManager::instance->GetItem(pet.value).spriteName);
    ResetAnim();
}
void DefaultPetModel::ResetAnim() {
    phase = Phase::Still;
    const bool animated = PetSpineAnimationManager::current().LoadPetSpineAnimAsset(*petSkeAni, indexOf(petId));
    spLogo->node().setActive(!animated);
    if (animated)
        PlayPetSkeAnim_Daiji2();
}

void DefaultPetModel::PlayPetSkeAnim_Daiji2() {
    petSkeAni->play(PetSpineAnimationManager::SUMMON, false);
    phase = Phase::Leap;
    left = petSkeAni->duration(1) - LANDING;
}
void DefaultPetModel::PlayPetSkeAnim_Daiji() {
    petSkeAni->play(PetSpineAnimationManager::IDLE, true);
    phase = Phase::Idle;
    left = IDLE_LOOPS * petSkeAni->duration(0);
}
void DefaultPetModel::CallBtnBreath() {
    if (node().shown())
        breath.call();
}

void DefaultPetModel::interfaceStep(float dt) {
    // Still is tested first, so no time is counted for a pet without an animation.
    if (phase == Phase::Still || (left -= dt) > 0)
        return;
    if (phase == Phase::Idle)
        return PlayPetSkeAnim_Daiji2();
    if (phase == Phase::Landing)
        return PlayPetSkeAnim_Daiji();
    phase = Phase::Landing;
    // Adding keeps the overshoot: a leap of 2 seconds starts with 1.7 left, and if a step brings
    // that to -0.02, the landing lasts 0.28.
    left += LANDING;
    CallBtnBreath();
}

void DefaultPetModel::describe(Description<DefaultPetModel>& d) { CHILDREN(d, spLogo, petSkeAni); }
