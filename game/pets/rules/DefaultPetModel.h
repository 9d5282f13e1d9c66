#pragma once
#include "game/core/Ids.h"
#include "game/ui/Listeners.h"
class Skeleton2D;
class Sprite;

// Stands in for a pet whose model is not on this device: its flat figure, which leaps once and idles six times, over and over.
// Without a flat figure it shows the pet's icon.
class DefaultPetModel : public Component {
public:
    Listeners<> breath;  // called shortly before each leap ends; the pet screen's call button breathes then

    void BindPet(PetId pet);
    void ResetAnim();
    void PlayPetSkeAnim_Daiji2();  // the leap
    void PlayPetSkeAnim_Daiji();   // the idle loops
    void CallBtnBreath();

    void interfaceStep(float dt) override;
    static void describe(Description<DefaultPetModel>& d);

private:
    enum class Phase { Still, Leap, Landing, Idle };

    Ref<Sprite> spLogo;
    Ref<Skeleton2D> petSkeAni;
    PetId petId;
    Phase phase = Phase::Still;
    float left = 0;  // seconds of this phase
};
