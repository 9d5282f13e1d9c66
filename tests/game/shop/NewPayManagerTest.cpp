#include "game/shop/NewPayManager.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PayManager.h"
#include "game/heroes/rules/RoleConfig.h"
#include "game/pets/rules/PetManager.h"
#include "game/weapons/rules/WeaponConfig.h"
#include "tests/game/shop/ShopFixture.h"
#include <doctest/doctest.h>

namespace {
struct Deals : ShopFixture {
    int answers = 0;
    CallBack_Void_B counted() {
        return [this](bool result) { answers += result ? 1 : 100; };
    }
};
}  // namespace

TEST_CASE_FIXTURE(Deals, "a revival tops up a short purse and goes through at once") {
    purse(0, 30);
    NewPayManager::dealResurrectPay(counted());
    CHECK(owned(ItemID::Diamond) == 30 + 70 - 50);
    CHECK(GameDataManager::getVali(G_DataType::Resurrect_Count) == 1);
    CHECK(answers == 1);

    purse(0, 30);
    settings.set("payments=refuse");
    NewPayManager::dealResurrectPay(counted());
    CHECK(owned(ItemID::Diamond) == 30);
    CHECK(answers == 1);
}

TEST_CASE_FIXTURE(Deals, "waking a hero needs a second tap after a top-up, and is never sold twice") {
    const HeroId hero(100);
    const int price = PayManager::getConfig(RoleConfig::getRoleShownConfig(hero).wakeUpPayConfigId)->priceInDiamond;
    REQUIRE(price > 0);
    give(hero.value, 1);
    purse(0, price - 1);
    NewPayManager::dealOneKeyWakeUp(hero, false, counted());
    CHECK(owned(ItemID::Diamond) == price + 69);
    CHECK(answers == 0);
    NewPayManager::dealOneKeyWakeUp(hero, false, counted());
    CHECK(owned(ItemID::Diamond) == 69);
    CHECK(ItemManager::instance->level(hero.value) == 6);
    purse(0, price);
    NewPayManager::dealOneKeyWakeUp(hero, false, counted());
    CHECK(owned(ItemID::Diamond) == price);
    CHECK(answers == 1);
}

TEST_CASE_FIXTURE(Deals, "a pet takes its fragments before diamonds") {
    const PetId pet(33);
    const Row<PayConfigItem> price = PayManager::getConfig(PetManager::getPet(pet)->unlockPayConfigId);
    purse(0, price->priceInDiamond);
    give(price->buyInFragmentId, price->priceInFragment + 2);
    CHECK(NewPayManager::dealPetPay(price, pet, true, false, false, 1, false, counted()));
    CHECK(PetManager::IsPetUnlock(pet));
    CHECK(owned(price->buyInFragmentId) == 2);
    CHECK(owned(ItemID::Diamond) == price->priceInDiamond);
    CHECK(answers == 1);
}

TEST_CASE_FIXTURE(Deals, "a weapon is unlocked and then raised to its top for the prices of its row") {
    const WeaponId weapon = RoleConfig::getRoleWeaponIdByIndex(HeroId(100), 1);
    const Row<WeaponProperty> row = WeaponConfig::getWeaponVO(weapon);
    const Row<PayConfigItem> unlock = PayManager::getConfig(row->callPayConfigId), top = PayManager::getConfig(row->oneKeyUpgradeConfigId);
    purse(unlock->priceInCoin + top->priceInCoin, unlock->priceInDiamond + top->priceInDiamond);
    CHECK(NewPayManager::dealWeaponPay(0, weapon, WeaponPayByType::武器解锁, false, counted()));
    CHECK(owned(weapon.value) == 1);
    CHECK(!WeaponConfig::isWeaponMaxLevel(weapon));
    CHECK(NewPayManager::dealWeaponPay(0, weapon, WeaponPayByType::武器一键升级, false, counted()));
    CHECK(WeaponConfig::isWeaponMaxLevel(weapon));
    CHECK(owned(ItemID::Coin) + owned(ItemID::Diamond) == 0);
    CHECK(answers == 2);
}
