#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
#include "game/pets/PetDisplays.h"

// Shows one pet at a time below its node, in the stage that it has reached, with its feet 230 units below. Each model is
// made once and kept; a placeholder gives way when the model has arrived. A tween on the node sways real models only.
class PetView : public Component {
public:
    void show(PetId pet);
    void hide();
    Ref<PetAnimaCtrl> controller() const { return petModels.modelOf(shownPet); }  // null for a placeholder
    static void describe(Description<PetView>& d);

private:
    PetDisplays petModels;
    PetId shownPet;
};
