#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class PetView;

// The pet that is taken along, beside the hero on the hero screen.
class HeroCompanion : public Component {
public:
    void RefreshActitvityPet();
    void RefreshModels(PetId pet);
    // The shown hero's own pet was granted: it comes along, unless a screen of pets or the battle lobby is in charge.
    static void equipOwnPet(PetId pet);

    void interfaceStep(float dt) override;
    static void describe(Description<HeroCompanion>& d);

private:
    Ref<PetView> rlModelContainer;
    float untilFlourish = 0;  // seconds; 0: none is due
};
