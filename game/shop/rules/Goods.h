#pragma once
#include "game/core/Ids.h"
#include "game/core/ItemManager.h"

// Hands over what packs and delivered orders contain. Nothing here takes a price, and what is owned already isn't given twice.
struct Goods {
    static constexpr int MECH = 110;  // its item

    static void ownHero(HeroId hero);  // at his starting level at least
    static void ownAllHeroes();
    static void ownPet(PetId pet);  // with its skill
    static void ownAllPets();       // the pack of all pets then counts as bought
    static void ownMech();

    static void add(const std::vector<ItemStack>& items);
    static std::string tipOf(const std::string& heading, const std::vector<ItemStack>& items);  // the heading, then "金币 x 500" for each
    static void giveWarriorGift(const std::vector<ItemStack>& items);                           // marks it as bought and lists it in a tip

    // The super cheap pack is sold once.
    static bool canBuySuperCheap();
    static void setSuperCheapBought(bool bought);
    static void giveSuperCheap();
};
