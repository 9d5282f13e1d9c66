#pragma once
#include "engine/scene/Component.h"
#include "game/core/Ids.h"
class ClipPlayer;

// A pet's 3D model as screens show it: in one of its stages, greeting the player every few seconds of real time and
// standing in between. It sits on the holder; the model is the child "Pet". PetModelManager hands it out fitted:
//
//     const PetShownModel shown = PetModelManager::getPetShownModel(pet, *stand);
//     if (shown.isPrefab) shown.petModel->BindPet(pet, -1);
//
// A level is an evolve stage here, counted from 1. A clip that the model lacks is not played.
class PetAnimaCtrl : public Component {
public:
    void AutoFit(int level);               // finds the model's clips and stages, and shows this one
    void Refresh(int level);               // shows this stage and hides the others
    void BindPet(PetId petId, int level);  // chooses the clips and starts the idle cycle; below 1 the stage stays

    void PlayPetAnima();
    void autoPlayAnima() { PlayPetAnima(); }
    void PlayAnima(const std::string& name);
    // Each plays once, and the idle cycle goes on 4 to 7 seconds later.
    void PlayWeaponSelect() { playOnce(weaponSelectAnima, untilIdle); }
    void PlayLevelUp() { playOnce(levelAnimaName, untilIdle); }
    void PlayEvolve() { playOnce(evolveAnimaName, untilIdle); }
    void PlayWeaponSelectRepeat() { playOnce(weaponSelectAnima, untilRepeat); }
    void Stop();  // it stands still until another method plays a clip
    void changeAuto(bool isAuto);

    void interfaceStep(float dt) override;
    static void describe(Description<PetAnimaCtrl>& d);

private:
    struct StageNode {
        int level;
        Ref<Node> node;
    };
    void playThenStand(const std::string& name);
    void playOnce(const std::string& name, float& timer);

    Ref<ClipPlayer> anima;
    std::vector<std::string> names;
    std::string weaponSelectAnima, selectAnimaName, standAnimaName, levelAnimaName, evolveAnimaName;
    std::vector<StageNode> levelInfos;
    float untilIdle = 0, untilRepeat = 0;  // seconds; 0: not scheduled
};
