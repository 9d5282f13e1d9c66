#pragma once
#include "engine/scene/Node.h"
class DefaultPetModel;
class PetAnimaCtrl;

// A pet's figure, as PetModelManager builds it. The caller owns it.
struct PetShownModel {
    bool isPrefab = false;            // it is the real model
    Ref<PetAnimaCtrl> petModel;       // for screens: the model
    Ref<DefaultPetModel> defaultObj;  // for screens, when the model is missing: its placeholder
    Ref<Node> gamePrefab;             // for a run

    Ref<Node> root() const;  // of whichever was built, with the pet's feet at its origin; null if nothing was
};
