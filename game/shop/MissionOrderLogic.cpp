#include "game/shop/MissionOrderLogic.h"
#include "engine/base/Logging.h"
#include "engine/data/Json.h"
#include "engine/scene/Description.h"
#include "game/core/Counting.h"
#include "game/facade/DataController.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "game/vip/rules/VipManager.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "game/weapons/rules/WeaponEnchantManager.h"
#include <algorithm>
#include <limits>

static constexpr int ANY_LEVEL = std::numeric_limits<int>::max();
static constexpr int MEDAL = 1399;

// So many of one item for each piece that was ordered.
static constexpr struct {
    int goods, itemId, count;
} STACKS[] = {{1, ItemID::Coin, 10'000}, {2, ItemID::Coin, 30'000}, {3, ItemID::Diamond, 20},    {4, ItemID::Diamond, 70},
              {5, ItemID::Diamond, 180}, {6, ItemID::Diamond, 600}, {27, ItemID::Coin, 300'000}, {28, MEDAL, 40}};

// --- Upgrades: they go to what the player last asked to have upgraded ---

static void raiseHeroes(const char* list, int count, DealReason reason, int toLevel) {
    for (const int hero : DataController::GetUpgradeItemId(list, count, UIItemType::ROLE, reason, toLevel))
        if (ItemManager::instance->owns(hero))
            ItemManager::instance->UpgradeItemTo(hero, toLevel);
}
static void quickUpgrade(WeaponId weapon) {
    WeaponConfig::checkWeapon(weapon);
    WeaponConfig::QuickUpgradeWeapon(weapon);
}
static void quickUpgradeWeapons(int count) {
    for (const int weapon : DataController::GetUpgradeItemId("QUICKUPGRADE_WEAPON", count, UIItemType::WEAPON, DealReason::QuickUpgrade, ANY_LEVEL))
        quickUpgrade(WeaponId(weapon));
}
static void quickUpgradePets(int count) {
    for (const int id : DataController::GetUpgradeItemId("QUICKUPGRADE_PET", count, UIItemType::PET, DealReason::QuickUpgrade, ANY_LEVEL))
        if (const Row<EvolveInfo> stage = PetManager::getEvolutionData(PetId(id), ItemManager::instance->level(id));
            stage && PetManager::IsPetUnlock(PetId(id)))
            PetManager::QuickUpgradePet(PetId(id), stage->level + 1);
}
// The enchant page records the item of a stage, which the weapons of one hero share. It stands for the one that he carries.
static Row<WeaponEnchantConfig> enchantmentOf(int itemId) {
    const WeaponEnchantManager& table = WeaponEnchantManager::current();
    for (const WeaponEnchantConfig& config : table.getConfigs())
        if (std::ranges::count(WeaponEnchantInfo::stagesOf(config), itemId) > 0)
            return table.getConfig(RoleConfig::getRoleWeaponId(WeaponConfig::FindWeaponOwner(WeaponId(config.WeaponId))));
    return table.getConfig(WeaponId(itemId));
}
static void enchant(int itemId) {
    const Row<WeaponEnchantConfig> config = enchantmentOf(itemId);
    if (!config)
        return;
    const WeaponEnchantInfo state(*config);
    const WeaponId weapon = state.weaponId;
    if (!ItemManager::instance->owns(weapon.value))
        ItemManager::instance->AddItem(weapon.value, 1);
    else if (state.curEnchantStep == EnchantStep::Max)
        return;
    else if (state.curEnchantStep == EnchantStep::NeedEvo)
        quickUpgrade(weapon);
    const std::size_t stage = std::size_t(state.curUnLockIndex);
    ItemManager::instance->UpgradeItemTo(state.EnchantIdList.at(stage), state.EnchantLevelValues.at(stage) + 1);
    ItemManager::instance->AddItem(state.EnchantIdList.at(stage), 1);
}
static void enchantWeapons(int count) {
    for (const int itemId : DataController::GetUpgradeItemId("QUICKENCHANT_WEAPON", count, UIItemType::WEAPON, DealReason::QuickEnchant, ANY_LEVEL))
        enchant(itemId);
}

// --- The goods ---

static void giveWarriorGift() {
    UIBigGiftsManager& gifts = UIBigGiftsManager::current();
    UIBigGiftsManager::MarkBuyWarriorGift();
    Goods::add(gifts.otherItems(BigGiftsOtherConfig::Delivered));
    gifts.NeedShowBigGifts = false;
}

// The platform decides what each number stands for.
static void deliver(int goods, int count) {
    for (const auto& stack : STACKS)
        if (stack.goods == goods)
            return ItemManager::instance->AddItem(stack.itemId, withinInt((long long)stack.count * count));
    switch (goods) {
    case 7: return Goods::ownHero(HeroId(101));
    case 8: return Goods::ownHero(HeroId(104));
    case 30: return Goods::ownHero(HeroId(105));
    case 13: return Goods::ownAllHeroes();
    case 9: return raiseHeroes("QUICKUPGRADE_ROLE", count, DealReason::QuickUpgrade, RoleLevelProperty::HIGHEST);
    case 10: return raiseHeroes("UPGRADE_ROLE_4", count, DealReason::Upgrade, 4);
    case 11: return raiseHeroes("UPGRADE_ROLE_5", count, DealReason::Upgrade, 5);
    case 23: return raiseHeroes("QUICKENCHANT_ROLE", count, DealReason::QuickEnchant, RoleLevelProperty::BEFORE_WAKING + 1);
    case 12: return quickUpgradeWeapons(count);
    case 29: return enchantWeapons(count);
    case 14:
    case 15: return VipManager::instance->VipLevelUpToLevel(max(VipManager::instance->getVipLevel(), 1));
    case 16:
    case 17:
    case 18:
    case 19:
    case 20: return Goods::ownPet(idOf(PetIndex(goods - 16)));
    case 31: return Goods::ownPet(PetId(36));
    case 21: return quickUpgradePets(count);
    case 22: return Goods::ownAllPets();
    case 26: return giveWarriorGift();
    case 33: return Goods::ownMech();
    case 34: return Goods::giveSuperCheap();
    default: return logInfo("an order names goods {}, which bring nothing", goods);
    }
}

void MissionOrderLogic::MissionOrders(const std::string& data) {
    Json orders;
    if (!Json::read(data, orders) || orders.kind != Json::Object)
        return logWarning("an order is no JSON object");
    for (int i = 0; i < orders.size(); ++i) {
        const int goods = intOf(orders.keyAt(i), -1), count = intOf(orders[orders.keyAt(i)].text(), -1);
        if (goods < 0 || count < 1)
            logWarning("an order's entry \"{}\" is skipped", orders.keyAt(i));
        else
            deliver(goods, count);
    }
}

void MissionOrderLogic::describe(Description<MissionOrderLogic>& d) { MESSAGES(d, MissionOrders); }
