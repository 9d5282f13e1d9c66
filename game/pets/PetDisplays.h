#pragma once
#include "game/core/Ids.h"
#include "game/pets/rules/PetShownModel.h"

// The pet figures that one place of a screen has built so far. They are kept, and one of them is shown at a time.
class PetDisplays {
public:
    // Shows this pet's figure below `parent` and hides the others. A placeholder is replaced once its model has been downloaded.
    PetShownModel show(PetId pet, Node& parent);
    void hideAll();
    Ref<PetAnimaCtrl> modelOf(PetId pet) const;  // null for a placeholder, and for a pet that was never shown

private:
    struct Display {
        PetId pet;
        PetShownModel figure;
    };
    std::vector<Display> displays;
};
