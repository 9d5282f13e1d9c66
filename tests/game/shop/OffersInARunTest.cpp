#include "game/core/PayManager.h"
#include "game/pets/rules/PetManager.h"
#include "game/run_screens/rules/PropManager.h"
#include "game/shop/NoticeBuyPetUI.h"
#include "game/shop/NoticeBuyPropUI.h"
#include "tests/game/shop/ShopFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(ShopFixture, "several props cost several times the price of one") {
    const Row<PropShopItem> prop = PropManager::getInstance().getPropItem(1);
    const int price = 3 * PayManager::getConfig(prop->payConfigId)->priceInDiamond;
    give(prop->itemId, 0);
    purse(0, price - 1);
    settings.set("payments=refuse");
    NoticeBuyPropUI::Show(prop->id, 3);
    press("btnBuy");
    CHECK(text("labPrice") == std::to_string(price));
    CHECK(owned(prop->itemId) == 0);
    settings.set("payments=grant");
    press("btnBuy");
    CHECK(owned(prop->itemId) == 3);
    CHECK(owned(ItemID::Diamond) == 70 - 1);
    CHECK(!NoticeBuyPropUI::isOpen());
}

TEST_CASE_FIXTURE(ShopFixture, "an open offer of a prop stands, even if a newer table no longer has it") {
    const PropShopItem prop = *PropManager::getInstance().getPropItem(1);
    purse(0, 1000);
    NoticeBuyPropUI::Show(prop.id, 3);
    table("shop_prop_config", "PropShopItem", {"<id>2</id><itemId>1000</itemId><nums>1</nums><payConfigId>1</payConfigId>"});
    CHECK(!PropManager::getInstance().getPropItem(prop.id));
    const int before = owned(prop.itemId);
    press("btnBuy");
    CHECK(owned(prop.itemId) == before + 3);
}

TEST_CASE_FIXTURE(ShopFixture, "a row of the catalogue without a prop of its own sells nothing on the spot") {
    const int price = PropManager::getInstance().getPropItem(1)->payConfigId;
    table("shop_prop_config", "PropShopItem", {textOf("<id>1</id><itemId>0</itemId><nums>1</nums><payConfigId>{}</payConfigId>", price)});
    REQUIRE(PropManager::getInstance().getPropItem(1));
    NoticeBuyPropUI::Show(1, 3);
    CHECK(!NoticeBuyPropUI::isOpen());
}

TEST_CASE_FIXTURE(ShopFixture, "a prop that has a price in coins only is no present") {
    const Row<PropShopItem> prop = PropManager::getInstance().getPropItem(1);
    table("pay_config", "PayConfigItem", {textOf("<id>{}</id><priceInCoin>400</priceInCoin>", prop->payConfigId)});
    give(prop->itemId, 0);
    purse(1300, 5);
    NoticeBuyPropUI::Show(prop->id, 3);
    press("btnBuy");
    CHECK(owned(prop->itemId) == 3);
    CHECK((owned(ItemID::Coin) == 100 && owned(ItemID::Diamond) == 5));
}

TEST_CASE_FIXTURE(ShopFixture, "the offer of a pet sells it with its skill, and the next one its evolution") {
    const PetId pet(32);
    purse(0, 1000);
    NoticeBuyPetUI::Show(pet, false, false);
    press("btnBuy");
    const int left = 1000 - PayManager::getConfig(PetManager::getPet(pet)->unlockPayConfigId)->priceInDiamond;
    CHECK(owned(ItemID::Diamond) == left);
    CHECK(owned(PetManager::getPetSkill(pet)->itemId) == 1);
    CHECK(text("labBtn") == "出 战");  // there is no run that it could join at once
    seconds(3);
    NoticeBuyPetUI::Show(pet, true, false);
    press("btnBuy");
    CHECK(PetManager::getPet(pet)->EvolveLevel() == 2);
    CHECK(owned(ItemID::Diamond) < left);
}
