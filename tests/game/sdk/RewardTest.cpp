/*
 * Hands reward and take-back texts directly to the SDK object and compares the player's items and
 * the tips shown. No answer has to be waited for, since the methods do their work within the call.
 * Items are set anew before each text, and told() empties what was shown, so the rows don't depend
 * on one another.
 */
#include "engine/data/Budget.h"
#include "game/sdk/ServerReward.h"
#include "tests/game/sdk/ServiceFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(ServiceFixture, "gifts of the server") {
    start();
    const std::string coins = ItemManager::instance->GetItem(ItemID::Coin).name, diamonds = ItemManager::instance->GetItem(ItemID::Diamond).name;
    struct Case {
        const char *what, *data;
        int coins, levels;
        std::string tip;
    };
    // A gift is kind_id_count. For kind 3 the middle number chooses the meaning: 1 opens levels up
    // to the count (15 from 12 opens 3), 0 adds the count, and -1 opens all. A short entry stops
    // the list without a tip, but what came before it stays given.
    const Case cases[] = {
        {"a list", R"({"status":1,"data":["1_2_100","1_1_5"]})", 100, 12, "tip 恭喜你获得" + coins + "x100\n恭喜你获得" + diamonds + "x5\n;"},
        {"the same as one text", R"({"status":1,"data":"1_2_100,1_1_5"})", 100, 12,
         "tip 恭喜你获得" + coins + "x100\n恭喜你获得" + diamonds + "x5\n;"},
        {"refused, whatever it brings", R"({"status":"0","data":["1_2_100"]})", 0, 12, "tip 无效的操作;"},
        {"nothing", "", 0, 12, "tip 无效的操作;"},
        {"no status", R"({"data":["1_2_100"]})", 0, 12, ""},
        {"no object", "1_2_100,1_1_5", 0, 12, ""},
        {"a short entry ends it", R"({"status":1,"data":["1_2_100","1_2","1_2_100"]})", 100, 12, ""},
        {"none of it: an empty tip", R"({"status":1,"data":["1_2_0"]})", 0, 12, "tip ;"},
        {"levels that are open already", R"({"status":1,"data":["3_1_10"]})", 0, 12, "tip ;"},
        {"levels up to one", R"({"status":1,"data":["3_1_15"]})", 0, 15, "tip 恭喜你解锁了3关卡\n;"},
        {"more levels", R"({"status":1,"data":["3_0_2"]})", 0, 14, "tip 恭喜你解锁了2关卡\n;"},
        {"all levels", R"({"status":1,"data":["3_-1_0"]})", 0, 1012, "tip 恭喜你解锁所有关卡\n;"},
        {"another kind", R"({"status":1,"data":["9_2_5"]})", 0, 12, "tip ;"},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        give(ItemID::Coin, 0);
        give(ItemID::GameLevel, 12);
        TarnellSDK::instance->giveUserReward(c.data);
        CHECK(owned(ItemID::Coin) == c.coins);
        CHECK(owned(ItemID::GameLevel) == c.levels);
        CHECK(told() == c.tip);
    }
}

// Each one is saved and announced, so an answer full of them would hold up the frame for seconds.
TEST_CASE_FIXTURE(ServiceFixture, "more gifts than one answer may bring are refused whole") {
    start();
    Json gifts = Json::list();
    for (std::size_t i = 0; i < Budget::REWARDS; ++i)
        gifts.add("1_2_1");
    const auto coinsFrom = [&] {
        give(ItemID::Coin, 0);
        TarnellSDK::instance->giveUserReward(Json::object().with("status", 1).with("data", gifts).write());
        return owned(ItemID::Coin);
    };
    // Exactly the limit is still given in full. One more entry gives nothing at all, unlike a
    // short entry, which keeps the gifts before it.
    CHECK(coinsFrom() == int(Budget::REWARDS));
    gifts.add("1_2_1");
    CHECK(coinsFrom() == 0);
}

TEST_CASE_FIXTURE(ServiceFixture, "what the server takes back") {
    start();
    struct Case {
        const char* value;
        int left;
    };
    // The text is id_count, and a third part is ignored. The sign doesn't matter, so -30 also
    // takes 30. Asking for 101 of 100 takes nothing rather than all, and the smallest int, which
    // has no positive counterpart in its type, takes nothing either.
    const Case cases[] = {{"2_30", 70}, {"2_-30", 70}, {"2_50_1", 50}, {"2_101", 100},        {"2", 100},
                          {"x_5", 100}, {"0_5", 100},  {"", 100},      {"2_-2147483648", 100}};
    for (const Case& c : cases) {
        CAPTURE(c.value);
        give(ItemID::Coin, 100);
        TarnellSDK::instance->reduceUserItems(c.value);
        CHECK(owned(ItemID::Coin) == c.left);
    }
}
