#include "game/run_screens/rules/RunRules.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PayConfigManager.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

namespace {
struct Run : GameFixture {
    RunRules rules;
    std::string offer() {
        std::string ids;
        for (const Row<PropShopItem>& prop : PropManager::getInstance().getItems())
            ids += std::to_string(prop->id) + " ";
        return ids;
    }
};
}  // namespace

TEST_CASE_FIXTURE(Run, "bonuses of a run add up by source") {
    using enum BufferType;
    CHECK(BufferManager::CalcCoin(100) == 100);
    CHECK(BufferManager::CalcPropTime(10.7f) == 10);
    BufferManager::SetBuffer(COIN, BufferManager::VIP, "50%");
    BufferManager::SetBuffer(COIN, BufferManager::VIP, "20%");  // takes the place of the first
    BufferManager::SetBuffer(COIN, BufferManager::WEAPON, 0.1f, 5);
    CHECK(BufferManager::CalcCoin(100) == 136);  // (100 + 5) × 1.3, without the rest
    CHECK(BufferManager::CalcCoin(0) == 6);
    CHECK(BufferManager::CalcScore(100) == 100);
    BufferManager::SetBuffer(PROP, BufferManager::VIP, "25%");
    CHECK(BufferManager::CalcPropTime(10) == 12);
    BufferManager::SetBuffer(PROP, BufferManager::VIP, "much");
    CHECK(BufferManager::CalcPropTime(10) == 10);
    BufferManager::ResetBuffer();
    CHECK(BufferManager::CalcCoin(100) == 100);
}

TEST_CASE("bonuses can be taken away, at most down to nothing") {
    BufferItem item{.rates = {{1, 0.25f}, {2, 0.25f}}, .nums = {{1, 10}, {2, 0}}};
    CHECK(BufferManager::CalcResult(item, false, 100) == 45);
    item.rates[2] = 1;
    CHECK(BufferManager::CalcResult(item, false, 100) == 0);
}

TEST_CASE_FIXTURE(Run, "the built-in props take the place of the table, also after the next start") {
    PropManager::getInstance().Initialize();
    PropManager::getInstance().createDefaultConfig();
    CHECK(offer() == "1 2 3 ");
    const std::vector<PropShopItem> none;
    CHECK(Table<PropShopItem>("shop_prop_config", none).rows().size() == 4);
}

TEST_CASE_FIXTURE(Run, "what a run offers, and what it does without a table") {
    PropManager::getInstance().Initialize();
    CHECK(offer() == "1 3 4 ");
    GameDataManager::setVal(G_DataType::Game_Level, -15);
    CHECK(offer() == "1 3 5 ");
    for (int id = 1; id <= 5; ++id) {
        CAPTURE(id);
        const Row<PropShopItem> prop = PropManager::getInstance().getPropItem(id);
        REQUIRE(prop);
        CHECK(ItemManager::instance->has(prop->itemId));
        CHECK(PayConfigManager::getPayConfig(prop->payConfigId));
    }
    tableText("shop_prop_config", "<ArrayOfPropShopItem/>");
    CHECK(offer() == "1 2 4 ");
    tableText("shop_prop_config", "<ArrayOfPropShopItem><PropShopItem><id>7</id><itemId>3</itemId></PropShopItem></ArrayOfPropShopItem>");
    CHECK(offer() == "7 ");
    CHECK(!PropManager::getInstance().getPropItem(1));
    CHECK(PropManager::getInstance().getItems(ItemID::Shield).size() == 1);
    table("shop_prop_config", "PropShopItem", {"<id>1</id><itemId>0</itemId>", "<id>2</id><itemId>987654</itemId>", "<id>3</id><itemId>3</itemId>"});
    CHECK(offer() == "1 3 ");  // The first offers no single prop, and keeps its place.
}
