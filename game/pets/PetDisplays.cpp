#include "game/pets/PetDisplays.h"
#include "game/pets/rules/PetAnimaCtrl.h"
#include "game/pets/rules/PetModelManager.h"
#include <algorithm>

PetShownModel PetDisplays::show(PetId pet, Node& parent) {
    auto kept = std::ranges::find(displays, pet, &Display::pet);
    if (kept == displays.end())
        kept = displays.insert(kept, {pet, PetModelManager::getPetShownModel(pet, parent)});
    else if (!kept->figure.isPrefab && PetModelManager::HasPetModel(pet)) {
        kept->figure.root()->destroy();
        kept->figure = PetModelManager::getPetShownModel(pet, parent);
    }
    for (const Display& display : displays)
        display.figure.root()->setActive(display.pet == pet);
    return kept->figure;
}
void PetDisplays::hideAll() {
    for (const Display& display : displays)
        display.figure.root()->setActive(false);
}
Ref<PetAnimaCtrl> PetDisplays::modelOf(PetId pet) const {
    const auto kept = std::ranges::find(displays, pet, &Display::pet);
    return kept == displays.end() ? nullptr : kept->figure.petModel;
}
