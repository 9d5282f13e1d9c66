#include "game/pets/rules/PetManager.h"
#include "game/shop/MissionOrderLogic.h"
#include "game/shop/rules/Goods.h"
#include "game/shop/rules/UIBigGiftsManager.h"
#include "tests/game/shop/ShopFixture.h"
#include <doctest/doctest.h>
#include <limits>

TEST_CASE_FIXTURE(ShopFixture, "orders bring their goods, and what is owned once stays single") {
    MissionOrderLogic& orders = *newNode("orders").add<MissionOrderLogic>();
    const struct {
        const char* order;
        int item, count;
    } cases[] = {{R"({"1": 3})", ItemID::Coin, 30'000},
                 {R"({"4": "2"})", ItemID::Diamond, 140},
                 {R"({"34": 5})", ItemID::Coin, 30'500},
                 {R"({"7": 1})", 101, 1},
                 {R"({"7": 2})", 101, 1},
                 {R"({"16": 1})", PetManager::getPetSkill(PetId(31))->itemId, 1},
                 {R"({"33": 1})", Goods::MECH, 1},
                 {R"({"33": 1})", Goods::MECH, 1},
                 {R"({"x": 1, "1": 1.5, "2": -1})", ItemID::Coin, 30'500},
                 {"[1, 1]", ItemID::Coin, 30'500},
                 {R"({"27": 99999})", ItemID::Coin, std::numeric_limits<int>::max()}};
    for (const auto& [order, item, count] : cases) {
        const std::string text = order;
        CAPTURE(text);
        orders.MissionOrders(text);
        CHECK(owned(item) == count);
    }
    orders.MissionOrders(R"({"26": 1})");
    CHECK(!UIBigGiftsManager::CanBuyWarriorGift());
}
