#pragma once
#include "game/run/PlayerPart.h"

// Puts the hero's figure, pet and mech in place, and ends a transformation.
class PlayerModel : public PlayerPart {
public:
    void SetModel(int index);
    void CreatePet(int petIndex, bool nextLevel);
    void OnEnterMech();
    void OnOutMech();
    void ShapeChangedEnd();
    void StartStarEffect();
    void StartBigStarEffect();
    void hideFinishedEffects();        // the hero calls it in each fixed step
    static void describe(Description<PlayerModel>& d);
};
