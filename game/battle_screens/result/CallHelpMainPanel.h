#pragma once
#include "engine/scene/Component.h"
#include "game/battle/rules/CallHelpDate.h"
class HeroView;
class PetView;
class Skeleton2D;
class WeaponView;

// Shows the goods of the help offer at their best: a hero with wings and his finest weapon, an enchanted weapon, or a pet.
// An offer without goods shows the main hero.
class CallHelpMainPanel : public Component {
public:
    void show(CallHelpDate offer, HeroId mainHero);

    static void describe(Description<CallHelpMainPanel>& d);

private:
    void ShowDefeatCallHelpRoleModel(HeroId id);
    void ShowDefeatCallHelpWeaponModel(WeaponId id);
    void ShowDefeatCallHelpPetModel(PetId id);

    Ref<HeroView> panel_Help3D;
    Ref<WeaponView> panel_HelpWeapon;
    Ref<PetView> panel_HelpPet;
    Ref<Skeleton2D> panel_HelpPetSpine;
};
