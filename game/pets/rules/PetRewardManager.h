#pragma once
#include "engine/data/Table.h"
#include "game/pets/rules/OpenEggConfig.h"
struct OpenEggData;

// What comes out of eggs. It takes no price and grants nothing: the egg screens do both, in one frame.
//
//     if (!eggs.hasPack(request)) …                   // ask before anything is paid
//     for (const ItemStack& item : eggs.openPack(request)) ItemManager::instance->AddItem(item.itemId, item.count);
class PetRewardManager : public Current<PetRewardManager> {
public:
    PetRewardManager();
    ~PetRewardManager();
    static PetRewardManager& SharedPetRewardManager() { return current(); }

    // Reads all five tables. Each is read again by itself when a newer copy arrives.
    void Initialize();
    void InitOpenEggConfig();
    void LoadPetEggRewardResult();
    void LoadWeaponEggRewardResult();
    void LoadRoleEggRewardResult();
    void LoadEvolveRewardResult();
    static void CreateDefaultEggRewardPack();  // writes a sample of a pet's pack and of the eggs' prices, for authors
    static void ParseOpenEggInfo(std::string_view priceStr, std::string_view items, OpenEggInfo& info);  // what can't be read stays as it was
    OpenEggData& GetOpenEggData();
    const OpenEggInfo& getOpenEggInfo(OpenEggFrom from);

    // The normal egg: one item by weight. It is drawn when the player asks, before the price is paid.
    ItemStack GetEggReward(OpenEggFrom from);
    std::string oddsText(OpenEggFrom from);  // for the player
    const ItemStack& GetMostRecentRewardItem() const { return m_MostRecentRewardItem; }
    static ItemStack withFragment(ItemStack item, const OpenEggParam& request);  // a negative item becomes the request's fragment

    // The packs take turns. Each read moves its saved counter on; the caller reduces it to the number of packs.
    static int GetNextEggRewardPackIndex(int petId);
    static int CurrentRoleEggRewardPackIndex();
    static int CurrentEvolveEggRewardPackIndex();
    static void setCurrentRoleEggRewardPackIndex(int position);
    static void setCurrentEvolveEggRewardPackIndex(int position);

    // The advanced egg: the request's next pack, shuffled and with its fragments filled in. `ticket` counts for weapons only.
    bool hasPack(const OpenEggParam& request, bool ticket = false);
    std::vector<ItemStack> openPack(const OpenEggParam& request, bool ticket = false);  // empty without a pack

private:
    struct Inner;
    Inner* const inner;
    ItemStack m_MostRecentRewardItem;
};
