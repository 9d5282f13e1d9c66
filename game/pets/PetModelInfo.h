#pragma once
#include "game/pets/PetDisplays.h"
#include "game/ui/Listeners.h"
class Label;
class NimRotateGUI;
class Particles;
class Sprite;
class Tween;
struct Pet;

// The middle of the pet screen: the pet on its stand, whether it is equipped, and the buttons around it.
class PetModelInfo : public Component {
public:
    void RefreshModels(const Pet& pet, bool isNext);  // `isNext`: in the stage after its own
    void showButtons(const Pet& pet);
    void showStatus(const Pet& pet);
    void hideModel() { petModels.hideAll(); }
    void setModelValid(bool state);
    bool needsDownload() const { return rlDownload->active(); }
    Ref<PetAnimaCtrl> modelOf(PetId pet) const { return petModels.modelOf(pet); }  // null for a placeholder
    void showLevelUpEffect(const Pet& pet, bool isEvolve);
    static void describe(Description<PetModelInfo>& d);

private:
    void breathe();

    Ref<NimRotateGUI> rlModelContainer;
    Ref<Node> rlSkill, rlOpenEgg, rlDownload;
    Ref<Sprite> spSkill;
    Ref<Label> labFighting;
    Ref<Particles> rlLevelUpEffect, rlEvolveEffect;
    Ref<Tween> btnCallBreathAni, flash;
    PetDisplays petModels;
};
