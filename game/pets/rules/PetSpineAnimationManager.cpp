#include "game/pets/rules/PetSpineAnimationManager.h"
#include "engine/base/Text.h"
#include "engine/data/Files.h"
#include "engine/widgets/Skeleton2D.h"
#include "game/pets/rules/PetManager.h"

// There are fewer heroes than pets, so a missing file is nothing to log.
static const SkeletonData* find(const std::string& name) {
    return Skeletons::present() && Files::current().exists(textOf("content/skeletons/{}.xml", name)) ? Skeletons::current().find(name) : nullptr;
}

void PetSpineAnimationManager::initSpineAnimationAssetData(bool bReset) {
    PetSpineAnimationManager& store = current();
    if (store.loaded && !bReset)
        return;
    store.loaded = true;
    const auto load = [](std::vector<const SkeletonData*>& figures, const char* name, int stage) {
        figures.clear();
        for (int number = 1; number <= PetManager::GetPetTotalCount(); ++number)
            figures.push_back(find(textOf(name, number, stage)));
    };
    for (int stage = 1; stage <= PET_STAGES; ++stage)
        load(store.DicSkeletonDataAssetPets[stage - 1], "pet{}_{}", stage);
    load(store.DicSkeletonDataAssetRole, "role{}", 0);
}

static bool put(Skeleton2D& anim, const std::vector<const SkeletonData*>& figures, int index) {
    PetSpineAnimationManager::initSpineAnimationAssetData(false);
    if (index < 0 || index >= int(figures.size()))
        return false;
    const SkeletonData* const figure = figures[std::size_t(index)];
    anim.node().setActive(figure);
    anim.setData(figure);
    return figure;
}
bool PetSpineAnimationManager::LoadPetSpineAnimAsset(Skeleton2D& anim, PetIndex index, int stage) {
    if (const Row<Pet> pet = stage == REACHED ? PetManager::getPet(idOf(index)) : nullptr)
        stage = pet->EvolveLevel();
    return put(anim, DicSkeletonDataAssetPets[clamp(stage, 1, PET_STAGES) - 1], index.value);
}
bool PetSpineAnimationManager::LoadRoleSpineAnimAsset(Skeleton2D& anim, HeroIndex index) { return put(anim, DicSkeletonDataAssetRole, index.value); }
