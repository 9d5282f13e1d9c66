#include "game/shop/rules/Goods.h"
#include "engine/base/Text.h"
#include "game/core/PlayerUtils.h"
#include "game/core/Tips.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/shop/rules/UIBigGiftsManager.h"

static constexpr const char* KEY_SUPER_CHEAP = "Is_001_Charge_Can_Buy";  // 1 once it was bought
static constexpr int SUPER_CHEAP_COINS = 500, SUPER_CHEAP_DIAMONDS = 1;

// Returns whether the item is new.
static bool own(int itemId) {
    if (ItemManager::instance->owns(itemId))
        return false;
    ItemManager::instance->AddItem(itemId, 1);
    return true;
}
static void raiseTo(int itemId, int level) {
    if (ItemManager::instance->level(itemId) < level)
        ItemManager::instance->UpgradeItemTo(itemId, level);
}

void Goods::ownHero(HeroId hero) {
    own(hero.value);
    raiseTo(hero.value, RoleConfig::getRoleShownConfig(hero).minLevel);
}
void Goods::ownAllHeroes() {
    for (int i = 0; i < RoleConfig::RoleCount(); ++i)
        ownHero(idOf(HeroIndex(i)));
}
void Goods::ownPet(PetId pet) {
    if (const Row<PetSkill> skill = PetManager::getPetSkill(pet); own(pet.value) && skill)
        own(skill->itemId);
    raiseTo(pet.value, 1);
}
void Goods::ownAllPets() {
    PetManager::setPetGiftHasBought();
    for (int i = 0; i < PetManager::GetPetTotalCount(); ++i)
        ownPet(idOf(PetIndex(i)));
}
void Goods::ownMech() { own(MECH); }

void Goods::add(const std::vector<ItemStack>& items) {
    for (const ItemStack& stack : items)
        ItemManager::instance->AddItem(stack.itemId, stack.count);
}
std::string Goods::tipOf(const std::string& heading, const std::vector<ItemStack>& items) {
    std::string tip = heading + "\n";
    for (const ItemStack& stack : items)
        tip += textOf("{} x {}\n", ItemManager::instance->GetItem(stack.itemId).name, stack.count);
    return tip;
}
void Goods::giveWarriorGift(const std::vector<ItemStack>& items) {
    UIBigGiftsManager::MarkBuyWarriorGift();
    add(items);
    Tips::show(tipOf("获得勇士礼包", items));
}

bool Goods::canBuySuperCheap() { return PlayerUtils::GetInt(KEY_SUPER_CHEAP) == 0; }
void Goods::setSuperCheapBought(bool bought) { PlayerUtils::Save(KEY_SUPER_CHEAP, int(bought)); }
void Goods::giveSuperCheap() {
    setSuperCheapBought(true);
    add({{ItemID::Coin, SUPER_CHEAP_COINS}, {ItemID::Diamond, SUPER_CHEAP_DIAMONDS}});
}
