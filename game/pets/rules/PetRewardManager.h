#pragma once
#include "engine/data/Table.h"
#include "game/pets/rules/EggRewardPack.h"
#include "game/pets/rules/OpenEggConfig.h"

// What comes out of eggs. It takes no price and grants nothing: the egg screens do, in one frame.
//
//     if (!eggs.hasPack(request)) …                   // ask before anything is paid
//     for (const ItemStack& item : eggs.openPack(request)) ItemManager::instance->AddItem(item.itemId, item.count);
class PetRewardManager : public Current<PetRewardManager> {
public:
    PetRewardManager();
    ~PetRewardManager();
    static PetRewardManager& SharedPetRewardManager() { return current(); }
    const OpenEggInfo& getOpenEggInfo(OpenEggFrom from) const;

    // The normal egg: one thing by chance. It is drawn when the player asks, before the price is paid.
    ItemStack GetEggReward(const OpenEggParam& request);
    const ItemStack& GetMostRecentRewardItem() const;

    // The advanced egg: the packs take turns, for each pet on its own. In which order a pack's things come
    // out is chance. `ticket`: paid with the first of the player's tickets, which counts for weapons only.
    bool hasPack(const OpenEggParam& request) const;
    std::vector<ItemStack> openPack(const OpenEggParam& request, bool ticket = false);  // empty without a pack
private:
    struct Inner;
    Inner* const inner;
};
