#include "game/pets/PetView.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Tween.h"
#include "game/pets/rules/PetAnimaCtrl.h"
#include "game/pets/rules/PetManager.h"

void PetView::show(PetId pet) {
    if (pet != shownPet)
        hide();
    const Row<Pet> row = PetManager::getPet(pet);
    if (!row)
        return;
    shownPet = pet;
    const PetShownModel figure = petModels.show(pet, node());
    if (figure.isPrefab)
        figure.petModel->BindPet(pet, row->EvolveLevel());
    else
        node().setLocalTurn({});
    if (const Ref<Tween> sway = node().component<Tween>())
        sway->switchOn(figure.isPrefab);
}

void PetView::hide() {
    if (controller())
        controller()->Stop();
    petModels.hideAll();
    shownPet = {};
}

void PetView::describe(Description<PetView>& d) { d.plain(); }
