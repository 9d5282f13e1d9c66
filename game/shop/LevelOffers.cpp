#include "game/shop/LevelOffers.h"
#include "engine/base/Text.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PayManager.h"
#include "game/core/Payments.h"
#include "game/core/Purchase.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/events/rules/NewYearPurchaseMessage.h"
#include "game/facade/NimUIInterface.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "game/weapons/rules/WeaponEnchantManager.h"
#include "game/weapons/rules/WeaponEnchanting.h"
#include "game/weapons/rules/WeaponUpgradeController.h"

static constexpr int MORE_COINS = 10'000, MORE_DIAMONDS = 70;
static constexpr float USUAL_YUAN = 6;       // of an offer whose row has no price in money
static constexpr PayPos PLACE = PayPos(74);  // in the spending log

bool LevelOffers::topUp(ItemID::Id currency) { return Payments::topUp(currency, currency == ItemID::Coin ? MORE_COINS : MORE_DIAMONDS); }

bool LevelOffers::pack(const NewYearPurchaseMessage& offer, HeroId hero) {
    const PayConfigItem price{.priceInDiamond = offer.packagePrice, .priceInLess = offer.packageDiamondForLock};
    return sold(buy(&price, {}, {PayReason::Buy, ItemID::PAOZHU, hero.value, -1, PLACE}, [&](Sale) { offer.grantPack(); }));
}

// --- Weapons ---

static void renewWeapon() {
    constexpr int WEAPON = 2;
    NimUIInterface::gameInterface->OnUpgrade(WEAPON);
}
static void carry(WeaponId weapon) {
    GameDataManager::setVal(G_DataType::Weapon_Id, weapon.value);
    GameDataManager::setVal(G_DataType::Weapon_Index, WeaponConfig::getWeaponIndexForRole(weapon) + 1);
    renewWeapon();
}
static PayConfigItem inMoney(int priceId) {
    const Row<PayConfigItem> row = PayManager::getConfig(priceId);
    return {.priceInMoney = row && row->priceInMoney > 0 ? row->priceInMoney : USUAL_YUAN};
}
static bool forMoney(int priceId, int itemId, const Callback<Sale>& grant) {
    const PayConfigItem price = inMoney(priceId);
    return sold(buy(&price, {}, {PayReason::Buy, itemId, 1, -1, PLACE}, grant));
}

bool LevelOffers::firstWeapon(HeroId hero) {
    WeaponId weapon = RoleConfig::getRoleWeaponId(hero);
    constexpr int REQUEST = 215;
    PayIntent::save({PayReason::Buy, weapon.value, 1, -1, PLACE});
    if (WeaponConfig::IsRoleHasWeapon(weapon) || !WeaponUpgradeController::dealPay(REQUEST, false, {.unlock = true}, weapon))
        return false;
    carry(weapon);
    return true;
}
bool LevelOffers::enchantment(WeaponId weapon) {
    const Row<WeaponEnchantConfig> config = WeaponEnchantManager::instance->getConfig(weapon);
    if (!config)
        return false;
    const WeaponEnchantInfo state(*config);
    const std::size_t stage = std::size_t(state.curUnLockIndex);
    if (state.isMaxLevel() || stage >= WeaponEnchanting::STAGES)
        return false;
    const int item = state.EnchantIdList[stage];
    return forMoney(state.SuperEnchantPayId, item, [=](Sale) {
        ItemManager::instance->UpgradeItemTo(item, WeaponEnchanting::maxOf(int(stage)) + 1);
        ItemManager::instance->AddItem(item, 1);
        renewWeapon();
    });
}
bool LevelOffers::nextWeapon(WeaponId weapon) {
    const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon);
    if (!row || !WeaponConfig::isCanUpgradeWeapon(weapon))
        return false;
    return forMoney(row->oneKeyUpgradeConfigId, weapon.value, [=](Sale) {
        WeaponConfig::QuickUpgradeWeapon(weapon);
        carry(RoleConfig::getRoleWeaponId(WeaponConfig::FindWeaponOwner(weapon)));
    });
}

// --- Pet and hero ---

bool LevelOffers::nextStage(PetId pet) {
    const Row<EvolveInfo> stage = PetManager::getEvolutionData(pet, ItemManager::instance->level(pet.value));
    return stage
           && forMoney(stage->quickEvolvePayConfigId, pet.value, [pet, level = stage->level + 1](Sale) { PetManager::QuickUpgradePet(pet, level); });
}
bool LevelOffers::awakening(HeroId hero) {
    constexpr int WOKEN_LEVEL = 6;
    if (ItemManager::instance->level(hero.value) >= WOKEN_LEVEL)
        return false;
    return forMoney(RoleConfig::getRoleShownConfig(hero).wakeUpPayConfigId, hero.value,
                    [=](Sale) { ItemManager::instance->UpgradeItemTo(hero.value, WOKEN_LEVEL); });
}
bool LevelOffers::highestLevel(HeroId hero) {
    if (!ItemManager::instance->owns(hero.value) || ItemManager::instance->level(hero.value) >= RoleLevelProperty::HIGHEST)
        return false;
    return forMoney(RoleConfig::getRoleShownConfig(hero).oneKeyPayConfigId, hero.value,
                    [=](Sale) { ItemManager::instance->UpgradeItemTo(hero.value, RoleLevelProperty::HIGHEST); });
}

// --- The price of help ---

PayConfigItem LevelOffers::priceOfHelp(EQuenthHelpType kind, HeroId hero, PetId pet, const NewYearPurchaseMessage& pack) {
    using enum EQuenthHelpType;
    const WeaponId weapon = RoleConfig::getRoleWeaponId(hero);
    const Row<WeaponEnchantConfig> enchantment = WeaponEnchantManager::instance->getConfig(weapon);
    const Row<EvolveInfo> stage = pet ? PetManager::getEvolutionData(pet, ItemManager::instance->level(pet.value)) : nullptr;
    const Row<PayConfigItem> unlock = PayManager::getConfig(WeaponUpgradeController::priceOf({.unlock = true}, weapon));
    switch (kind) {
    case RoleWakeUp: return inMoney(RoleConfig::getRoleShownConfig(hero).wakeUpPayConfigId);
    case UpgradeRole: return inMoney(RoleConfig::getRoleShownConfig(hero).oneKeyPayConfigId);
    case BuyWeapon: return unlock ? *unlock : PayConfigItem();
    case EnchantWeapon: return enchantment ? inMoney(WeaponEnchantInfo(*enchantment).SuperEnchantPayId) : PayConfigItem();
    case UpgradeWeapon: return inMoney(WeaponUpgradeController::priceOf({.oneKey = true}, weapon));
    case UpgradePet: return stage ? inMoney(stage->quickEvolvePayConfigId) : PayConfigItem();
    case None: return {.priceInDiamond = pack.packagePrice};
    default: return {};
    }
}
