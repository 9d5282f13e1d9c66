#pragma once
#include "game/runner/PlayerPart.h"

class MechModelControl;
struct PetEquipeStatusChangeEvent;
struct PetUpgradeEvent;

// Puts the hero's figure, pet and mech in place, and ends a transformation.
class PlayerModel : public PlayerPart {
public:
    void SetModel(int index);
    void CreatePet(int petIndex, bool nextLevel);  // it takes the place of the one that runs along
    void OnEnterMech();
    void OnOutMech();
    void ShapeChangedEnd();
    void showHimself();
    void StartStarEffect();
    void StartBigStarEffect();
    void StartForzenEffect();
    void hideFinishedEffects();  // RunDirector calls it in each fixed step

    void created() override;
    static void describe(Description<PlayerModel>& d);

private:
    void takeFigure(int index);
    void takePet();
    void replacePet(Node& fresh);
    void OnPetEquiped(PetEquipeStatusChangeEvent& event);
    void OnPetUpgraded(PetUpgradeEvent& event);
    Ref<MechModelControl> mech;  // made when he first needs it
    Ref<Node> petAside;          // his pet, while he rides the mech
    int m_tmpWeaponID = 0;       // what he held before he climbed into the mech
};
