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

    static void initSpineAnimationAssetData(bool bReset);  // loads once, unless `bReset` is set; the first use loads, too
    // Both return whether the widget shows the figure now. One that is missing hides the widget; an unknown index leaves it alone.
    bool LoadPetSpineAnimAsset(Skeleton2D& anim, PetIndex index);
    bool LoadRoleSpineAnimAsset(Skeleton2D& anim, HeroIndex index);

private:
    std::vector<const SkeletonData*> DicSkeletonDataAssetPets, DicSkeletonDataAssetRole;
    bool loaded = false;
};
