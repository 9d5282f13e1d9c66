#include "game/pets/PetView.h"
#include "engine/scene/Description.h"
#include "engine/widgets/Tween.h"
#include "game/pets/rules/PetAnimaCtrl.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetModelManager.h"
#include <algorithm>

const PetView::Entry& PetView::entryOf(PetId pet) {
    const auto known = std::ranges::find(petModels, pet, &Entry::pet);
    if (known != petModels.end()) {
        if (known->model.isPrefab || !PetModelManager::HasPetModel(pet))
            return *known;
        known->model.root()->destroy();
        petModels.erase(known);
    }
    return petModels.emplace_back(pet, PetModelManager::getPetShownModel(pet, node()));
}

void PetView::show(PetId pet) {
    if (pet != shown.pet)
        hide();
    const Row<Pet> row = PetManager::getPet(pet);
    if (!row)
        return;
    shown = entryOf(pet);
    shown.model.root()->setActive(true);
    if (shown.model.isPrefab)
        shown.model.petModel->BindPet(pet, row->EvolveLevel());
    else
        node().setLocalTurn({});
    if (const Ref<Tween> sway = node().component<Tween>())
        sway->switchOn(shown.model.isPrefab);
}

void PetView::hide() {
    if (shown.model.petModel)
        shown.model.petModel->Stop();
    if (shown.model.root())
        shown.model.root()->setActive(false);
    shown = {};
}

void PetView::describe(Description<PetView>& d) { d.plain(); }
