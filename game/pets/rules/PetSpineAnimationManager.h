#pragma once
#include "engine/base/Current.h"
#include "game/core/Ids.h"
#include <vector>
class Skeleton2D;
class SkeletonData;

// Holds the flat figures of pets and heroes (content/skeletons) and puts them on widgets. Both lists are as long as there are pets.
//
//     if (PetSpineAnimationManager::current().LoadPetSpineAnimAsset(*figure, indexOf(pet))) figure->play(PetSpineAnimationManager::IDLE, true);
class PetSpineAnimationManager : public Current<PetSpineAnimationManager> {
public:
    static constexpr const char *IDLE = "daiji", *SUMMON = "zhaohuan";  // every figure's first and second animation
    static constexpr int PET_STAGES = 3;                                // each has a figure of its own; stages count from 1
    static constexpr int REACHED = 0;                                   // the pet's present stage, or its first if it isn't owned

    static void initSpineAnimationAssetData(bool bReset);  // loads once, unless `bReset` is set; the first use loads, too
    // Both return whether the widget shows the figure now. One that is missing hides the widget; an unknown index leaves it alone.
    bool LoadPetSpineAnimAsset(Skeleton2D& anim, PetIndex index, int stage = REACHED);
    bool LoadRoleSpineAnimAsset(Skeleton2D& anim, HeroIndex index);

private:
    std::vector<const SkeletonData*> DicSkeletonDataAssetPets[PET_STAGES], DicSkeletonDataAssetRole;
    bool loaded = false;
};
