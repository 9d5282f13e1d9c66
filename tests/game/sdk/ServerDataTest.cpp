/*
 * Feeds packages as JSON text straight to the server data and reads the outcome through its
 * getters, the game's data cells and the price table. The service node isn't started here, so no
 * other answer comes in between. apply wants an object with status 1 and reports whether the
 * package was taken, while change takes bare parameters. Packages within a test go to the same
 * server object one after another, so cells are reset or the earlier value is part of the check.
 */
#include "engine/data/Budget.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/PayConfigManager.h"
#include "tests/game/sdk/ServiceFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(ServiceFixture, "a switch of the server, or its default") {
    struct Case {
        const char* value;
        int asSwitch, asNumber;
    };  // with defaults on and 7
    // Whole numbers count, also when written as text; -3 is off as a switch but stays -3 as a
    // number. Anything else, even JSON's true, gives the default.
    const Case cases[] = {{"1", 1, 1}, {"0", 0, 0}, {"-3", 0, -3}, {"\"1\"", 1, 1}, {"\"12x\"", 1, 7}, {"true", 1, 7}, {"\"\"", 1, 7}, {"2.5", 1, 7}};
    for (const Case& c : cases) {
        CAPTURE(c.value);
        REQUIRE(services.server.apply(std::string(R"({"status":1,"param":{"a":)") + c.value + "}}"));
        CHECK(ServerData::GetBoolParam("a", true) == c.asSwitch);
        CHECK(ServerData::GetIntParam("a", 7) == c.asNumber);
        CHECK(ServerData::GetBoolParam("b", false) == false);
    }
    // The last package of the loop is still in force, and 2.5 can be read as text though it is
    // refused as a number.
    CHECK(ServerData::GetStringParam("a", "none") == "2.5");
    CHECK(ServerData::GetStringParam("b", "none") == "none");
}

// Sorted into a list one by one, these once took more than a minute at each start.
TEST_CASE_FIXTURE(ServiceFixture, "as many parameters as an answer may hold") {
    std::string text = R"({"status":1,"param":{"last":7)";
    // The root, status, param and last are four values already, so these fill the answer exactly
    // to its limit. The keys run downward, so finding "1" shows that the end of the text was read.
    for (std::size_t i = Budget::JSON_VALUES - 4; i > 0; --i)
        text += textOf(",\"{}\":{}", i, i);
    REQUIRE(services.server.apply(text + "}}") == ServerData::Applied);
    CHECK(ServerData::GetIntParam("1", 0) == 1);
    CHECK(ServerData::GetIntParam("last", 0) == 7);
}

TEST_CASE_FIXTURE(ServiceFixture, "what a package changes") {
    struct Case {
        const char *what, *text;
        bool taken;
        G_DataType cell;
        int value;
    };
    // Status must be 1, as a number or as text, or the package changes nothing. Some cells don't
    // hold the parameter itself: closeGiftConfirm 5 becomes 1, isShowCostConfirm 0 becomes -1, and
    // an unreadable skipPropPage becomes -1. A damaged part ends the reading, so the petDistance
    // of 9 behind it isn't stored.
    const Case cases[] = {
        {"refused", R"({"status":0,"petDistance":5})", false, G_DataType::Get_Pet_Distance, 0},
        {"without a status", R"({"petDistance":5})", false, G_DataType::Get_Pet_Distance, 0},
        {"a status as text", R"({"status":"1","petDistance":5})", true, G_DataType::Get_Pet_Distance, 5},
        {"below 0 is no distance", R"({"status":1,"cardMinDis":-1})", true, G_DataType::Card_Min_Distance, 0},
        {"skipPropPage that is no number", R"({"status":1,"param":{"skipPropPage":"x"}})", true, G_DataType::SKIP_PROP_PAGE, -1},
        {"closeGiftConfirm that is no number", R"({"status":1,"param":{"closeGiftConfirm":"x"}})", true, G_DataType::CLOSE_GIFT_CONFIRM, 0},
        {"closeGiftConfirm", R"({"status":1,"param":{"closeGiftConfirm":5}})", true, G_DataType::CLOSE_GIFT_CONFIRM, 1},
        {"a version of 0", R"({"status":1,"param":{"configVerV2":0}})", true, G_DataType::CONFIG_VERSION, 0},
        {"a version", R"({"status":1,"param":{"configVerV2":"12"}})", true, G_DataType::CONFIG_VERSION, 12},
        {"no confirmation of spending", R"({"status":1,"param":{"isShowCostConfirm":0}})", true, G_DataType::Need_Confirm_Currency, -1},
        {"what stands before damage counts", R"({"status":1,"param":{"pushType":3},"probability":[1,"x"]})", false, G_DataType::PUSH_TYPE, 0},
        {"nothing after damage counts", R"({"status":1,"dropList":{"level":["x"]},"petDistance":9})", false, G_DataType::Get_Pet_Distance, 0},
        {"param that is no object", R"({"status":1,"param":3,"petDistance":9})", false, G_DataType::Get_Pet_Distance, 0},
        {"a parameter that is null", R"({"status":1,"param":{"a":null},"petDistance":9})", false, G_DataType::Get_Pet_Distance, 0},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // Clears what an earlier row left in the same cell, so a row expecting 5 or 12 proves that
        // its own package wrote it.
        GameDataManager::setVal(c.cell, 0);
        CHECK((services.server.apply(c.text) == ServerData::Applied) == c.taken);
        CHECK(GameDataManager::getVali(c.cell) == c.value);
    }
}

TEST_CASE_FIXTURE(ServiceFixture, "a change of some parameters replaces their values and starts no other update") {
    services.server.apply(R"({"status":1,"param":{"datetime":"2026-5-1","configVerV2":12}})");
    // change gets the parameters without status or param around them. The getter sees the new
    // values, but the version cell keeps the 12 that apply put there.
    services.server.change(R"({"datetime":"2026-5-2","configVerV2":13})");
    CHECK(ServerData::GetStringParam("datetime", "") == "2026-5-2");
    CHECK(GameDataManager::getVali(G_DataType::CONFIG_VERSION) == 12);
}

TEST_CASE_FIXTURE(ServiceFixture, "the treasure box of a package") {
    REQUIRE(services.server.apply(
        R"({"status":1,"dropList":{"rate1":[[10,90],["5"]],"level":[3],"items":["2_500","4","","x_3"]},"probability":["16",84]})"));
    CHECK(ServerData::TresureBoxDropTable1() == std::vector<std::vector<int>>{{10, 90}, {5}});
    CHECK(ServerData::TresureBoxDropTable2().empty());
    // The entries are indexed below, so a wrong size has to stop the test here.
    REQUIRE(ServerData::TresureBoxItemTable().size() == 4);
    // An item without a count has count 0. An empty or unreadable entry becomes 0 and 0 but keeps
    // its place, so the entries after it don't move up.
    const int expected[][2] = {{2, 500}, {4, 0}, {0, 0}, {0, 0}};
    for (std::size_t i = 0; i < 4; ++i) {
        CHECK(ServerData::TresureBoxItemTable()[i].itemId == expected[i][0]);
        CHECK(ServerData::TresureBoxItemTable()[i].count == expected[i][1]);
    }
    CHECK(ServerData::lotteryProperties() == std::vector<float>{16, 84});
}

TEST_CASE_FIXTURE(ServiceFixture, "the server may name another price table, but no other file") {
    tableText("pay_sale", "<ArrayOfPayConfigItem><PayConfigItem><id>1</id><priceInCoin>7</priceInCoin></PayConfigItem></ArrayOfPayConfigItem>");
    const int usual = PayConfigManager::getPayConfig(1)->priceInCoin;
    // The same table by way of a path is refused, and the price stays as it was. Only the bare
    // name below switches the table.
    services.server.apply(R"({"status":1,"param":{"payShowCfg":"../XML/pay_sale"}})");
    CHECK(PayConfigManager::getPayConfig(1)->priceInCoin == usual);
    services.server.apply(R"({"status":1,"param":{"payShowCfg":"pay_sale"}})");
    CHECK(PayConfigManager::getPayConfig(1)->priceInCoin == 7);
}

TEST_CASE_FIXTURE(ServiceFixture, "no damage of a package stops the game") {
    const std::string whole = files.text("content/service/package.json");
    // A fixed seed, so a round that fails can be repeated.
    Random chance(7);
    for (int i = 0; i < 400; ++i) {
        // Every fourth round cuts the text at a random length, and the others keep it whole.
        std::string text = whole.substr(0, i % 4 ? whole.size() : std::size_t(chance.range(0, int(whole.size()))));
        // Puts characters that mean something to JSON over random places. A cut may leave no text
        // at all, and then there is no place to choose.
        for (int flips = chance.range(0, 4); flips > 0 && !text.empty(); --flips)
            text[std::size_t(chance.range(0, int(text.size())))] = "0\"{}[],:x-"[chance.range(0, 10)];
        CAPTURE(text);
        // Whether the package is taken doesn't matter here; only an exception fails. All rounds
        // use the same server object, so each also meets what earlier damage left behind.
        CHECK_NOTHROW(services.server.apply(text));
    }
}
