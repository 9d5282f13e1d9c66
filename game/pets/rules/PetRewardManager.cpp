#include "game/pets/rules/PetRewardManager.h"

struct PetRewardManager::Inner {
    OpenEggInfo none;
    ItemStack last;
};
PetRewardManager::PetRewardManager() : inner(new Inner) {}
PetRewardManager::~PetRewardManager() { delete inner; }
const OpenEggInfo& PetRewardManager::getOpenEggInfo(OpenEggFrom) const { return inner->none; }
ItemStack PetRewardManager::GetEggReward(OpenEggFrom) { return {}; }
const ItemStack& PetRewardManager::GetMostRecentRewardItem() const { return inner->last; }
bool PetRewardManager::hasPack(const OpenEggParam&) const { return false; }
std::vector<ItemStack> PetRewardManager::openPack(const OpenEggParam&, bool) { return {}; }
