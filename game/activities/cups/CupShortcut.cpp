#include "game/activities/cups/CupShortcut.h"
#include "engine/base/Text.h"
#include "game/activities/rules/PrizeCupVO.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigItem.h"
#include "game/core/PayConfigManager.h"
#include "game/core/PayLogInfo.h"
#include "game/core/Purchase.h"
#include "game/core/Tips.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/Pet.h"
#include "game/pets/rules/PetManager.h"
#include "game/pets/rules/PetUpgradeController.h"
#include "game/sdk/LogSender.h"
#include "game/shop/PriceWords.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/MoneyOffer.h"
#include "game/vip/rules/VipManager.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "game/weapons/rules/WeaponEnchantInfo.h"
#include "game/weapons/rules/WeaponEnchantManager.h"
#include "game/weapons/rules/WeaponProperty.h"
#include "game/weapons/rules/WeaponUpgradeController.h"

static constexpr PayPos SPENT_AT{31};
static constexpr int WOKEN_LEVEL = 6, LAST_FALLBACK_PET = 35;
static constexpr const char* NO_WEAPON = "请先解锁对应的武器，再进行进化。";

static WeaponId weapon() { return RoleConfig::getRoleWeaponId(HeroId(GameDataManager::getCurrentRoleId())); }

static Row<PayConfigItem> priceOf(int cup) {
    const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon());
    const Row<WeaponEnchantConfig> enchantment = WeaponEnchantManager::instance->getConfig(weapon());
    switch (cup) {
    case PrizeCupVO::AnyWeapon: return row ? PayConfigManager::getPayConfig(row->callPayConfigId) : nullptr;
    case PrizeCupVO::Enchanted: return enchantment ? PayConfigManager::getPayConfig(enchantment->PayId) : nullptr;
    case PrizeCupVO::WeaponEvolved: return row ? PayConfigManager::getPayConfig(row->oneKeyUpgradeConfigId) : nullptr;
    default: return nullptr;
    }
}

std::string CupShortcut::priceText(int cup) {
    const std::string words = currencyWords(priceOf(cup));
    return words.empty() ? "" : words + "购买";
}

static Row<PayConfigItem> wakePrice() {
    const HeroId hero(GameDataManager::getCurrentRoleId());
    return PayConfigManager::getPayConfig(RoleConfig::getRoleShownConfig(hero).wakeUpPayConfigId);
}
static void wakeHero() {
    const HeroId hero(GameDataManager::getCurrentRoleId());
    buy(wakePrice(), {.tips = true}, {PayReason::Upgrade_Role, hero.value, WOKEN_LEVEL, -1, SPENT_AT}, [hero](Sale) {
        Goods::ownHero(hero);
        ItemManager::instance->UpgradeItemTo(hero.value, WOKEN_LEVEL);
    });
}

static void dealWeapon(int request, int step, WeaponDeal deal) {
    WeaponId current = weapon();
    LogSender::SaveIntentPayInfo(PayReason::Buy, current.value, 1, step, SPENT_AT);
    WeaponUpgradeController::dealPay(request, false, deal, current);
}

static void enchantWeapon() {
    const Row<WeaponEnchantConfig> config = WeaponEnchantManager::instance->getConfig(weapon());
    if (!config || !ItemManager::instance->owns(weapon().value))
        return Tips::show(NO_WEAPON);
    const WeaponEnchantInfo enchantment(*config);
    const int firstStage = enchantment.EnchantIdList.at(0);
    buy(priceOf(PrizeCupVO::Enchanted), {.tips = true}, {PayReason::Buy, firstStage, 1, -1, SPENT_AT}, [firstStage](Sale) {
        ItemManager::instance->UpgradeItemTo(firstStage, PrizeCupVO::ENCHANT_GOAL + 1);
        ItemManager::instance->AddItem(firstStage, 1);
    });
}

PetId CupShortcut::petToEvolve() {
    if (GameDataManager::getCurrentPetId() > 0)
        return PetId(GameDataManager::getCurrentPetId());
    for (int pet = ItemID::Pet1; pet <= LAST_FALLBACK_PET; ++pet)
        if (ItemManager::instance->owns(pet))
            return PetId(pet);
    return {};
}

static Row<PayConfigItem> petPrice() {
    const Row<Pet> pet = PetManager::getPet(CupShortcut::petToEvolve());
    if (!pet)
        return nullptr;
    if (!ItemManager::instance->owns(pet->m_PetId))
        return PayConfigManager::getPayConfig(pet->unlockPayConfigId);
    const Row<EvolveInfo> stage = PetManager::getEvolutionData(pet->id(), pet->m_Level());
    return stage ? PayConfigManager::getPayConfig(stage->quickEvolvePayConfigId) : nullptr;
}
static void evolvePet() {
    const Row<Pet> pet = PetManager::getPet(CupShortcut::petToEvolve());
    if (!pet)
        return Tips::show("请先解锁宠物，再进化宠物。");
    if (!ItemManager::instance->owns(pet->m_PetId)) {
        LogSender::SaveIntentPayInfo(PayReason::Buy, pet->m_PetId, 1, 2, SPENT_AT);
        PetUpgradeController::dealPay(petPrice(), pet->id(), true, true, false, 1, false);
    } else if (const Row<EvolveInfo> stage = PetManager::getEvolutionData(pet->id(), pet->m_Level())) {
        LogSender::SaveIntentPayInfo(PayReason::Upgrade_Role, pet->m_PetId, stage->evolveLevel - 1, pet->m_Level(), SPENT_AT);
        PetUpgradeController::dealPay(petPrice(), pet->id(), false, true, false, stage->level + 1, false);
    }
}

std::string CupShortcut::otherPriceText(int cup) {
    const auto words = [](Row<PayConfigItem> price) { return price ? priceWords(price) : ""; };
    switch (cup) {
    case PrizeCupVO::AllPets: return words(PayConfigManager::getPayConfig(MoneyOffer::AllPets));
    case PrizeCupVO::AllHeroes: return words(PayConfigManager::getPayConfig(MoneyOffer::AllHeroes));
    case PrizeCupVO::HeroWoken: return words(wakePrice());
    case PrizeCupVO::PetEvolved: return words(petPrice());
    case PrizeCupVO::Vip: return textOf("{}元", VipManager::instance->nextLevelPrice());
    default: return priceText(cup).empty() ? words(priceOf(cup)) : "";
    }
}
void CupShortcut::take(int cup) {
    switch (cup) {
    case PrizeCupVO::AllPets: return PetManager::mInf->BuyAllPet(SPENT_AT);
    case PrizeCupVO::HeroWoken: return wakeHero();
    case PrizeCupVO::Vip: return VipManager::instance->BuyVIP(PayReason::Buy, -1, SPENT_AT);
    case PrizeCupVO::AllHeroes: return void(MoneyOffer::sell(MoneyOffer::AllHeroes, SPENT_AT, &Goods::ownAllHeroes));
    case PrizeCupVO::AnyWeapon: return dealWeapon(WeaponTopUpEvent::UNLOCK, 2, {.unlock = true});
    case PrizeCupVO::Enchanted: return enchantWeapon();
    case PrizeCupVO::PetEvolved: return evolvePet();
    case PrizeCupVO::WeaponEvolved:
        return ItemManager::instance->owns(weapon().value) ? dealWeapon(WeaponTopUpEvent::ONE_KEY, 11, {.oneKey = true}) : Tips::show(NO_WEAPON);
    }
}
