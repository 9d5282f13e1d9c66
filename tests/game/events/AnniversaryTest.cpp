#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/ItemID.h"
#include "game/events/anniversary/UIActivityTwoYears.h"
#include "game/events/anniversary/UIGameOverTwoYears.h"
#include "game/events/anniversary/UINetworkingTwoYears.h"
#include "game/events/rules/UIDataSever.h"
#include "game/sdk/TarnellSDK.h"
#include "tests/game/activities/ActivityFixture.h"
#include <doctest/doctest.h>

namespace {
std::string reply(const char* more, const char* myrank = R"({"score":"900","rank":7})") {
    return textOf(R"({{"status":1,"data":{{"time":230461,"id":1,"images":"","title":"","myrank":{},{}
        "rank":[{{"uid":1,"nickname":"甲","score":5,"rank":1}}]}}}})",
                  myrank, more);
}
}  // namespace

TEST_CASE_FIXTURE(ActivityFixture, "a competition reply changes only what it carries") {
    UIDataSever fresh;  // DataController has fetched the standings already
    UIDataSever::setFirstName("我");
    UIDataSever::getData(reply(R"("score":["120","x",95],"oldrank":"first",)"));
    CHECK(UIDataSever::s_listRankFingting() == std::vector{120, 95});
    CHECK(UIDataSever::s_rankOld() == 0);
    CHECK_FALSE(UIDataSever::isGetReward());  // no date has come yet

    for (const std::string& later : {reply("", "false"), std::string(), std::string(R"({"status":1,"data":{"time":5}})")}) {
        UIDataSever::getData(later);
        CHECK(UIDataSever::s_data()->mRankInfo->rank == 7);
        CHECK(UIDataSever::s_data()->mRankInfo->nickName == "我");
        CHECK(UIDataSever::s_data()->overTime == 230461);
    }
}

TEST_CASE_FIXTURE(ActivityFixture, "the rank rewards") {
    const int cases[][3] = {{0, 0, 0},     {1, 5000, 10}, {2, 3000, 5},   {3, 2000, 5}, {4, 3000, 0},
                            {20, 3000, 0}, {21, 2000, 0}, {100, 2000, 0}, {101, 0, 0}};
    for (const auto& [rank, coins, doubleAttacks] : cases) {
        for (const int item : {ItemID::Coin, ItemID::Diamond, ItemID::DoubleAttack})
            give(item, 0);
        UIDataSever::grantRankReward(rank);
        CHECK(owned(ItemID::Coin) == coins);
        CHECK(owned(ItemID::DoubleAttack) == doubleAttacks);
        CHECK((owned(ItemID::Diamond) >= 5) == (rank == 1 || rank == 2));
    }
}

TEST_CASE_FIXTURE(ActivityFixture, "a battle of one period is ranked at once and rewarded once in the next") {
    UIActivityTwoYears::Show();
    press("btnSure");
    seconds(1.5);
    REQUIRE(top() == UIActivityTwoYears::Name);
    CHECK(text("m_labelName") == TarnellSDK::getNickName());
    back();

    UIDataSever::setPreRank(12);
    UIDataSever::setPreScore(20'000);
    GameDataManager::setVal(G_DataType::Score_Game, 110'000);
    UIDataSever::AddData(&UIGameOverTwoYears::Refresh_Rank, Json::object().with("score", 800));
    UIGameOverTwoYears::Show();
    seconds(1);
    CHECK(text("m_labelRank") == "排名 7");
    CHECK(text("m_labelRankPre") == "5");
    CHECK(part("m_objectArrowRank").localScale().y == -1);
    CHECK(text("m_labelScorePre") == "90000");
    CHECK(part("m_objectArrowScore").localScale().y == -1);
    UIGameOverTwoYears::close();

    goTo("2026-05-08");
    seconds(1);
    CHECK(UIDataSever::s_data()->mRankInfo->rank == 0);  // the next battle must not be compared with the period before
    for (int visit = 0; visit < 2; ++visit) {
        UIActivityTwoYears::Show();
        seconds(1);
        CHECK(owned(ItemID::Coin) == 3000);
        back();
    }
}

TEST_CASE_FIXTURE(ActivityFixture, "without a network the competition's page opens offline") {
    settings.set("network=off");
    UIActivityTwoYears::Show();
    press("btnOpenNet");
    seconds(4);
    REQUIRE(top() == UINetworkingTwoYears::Name);
    back();
    seconds(0.3);
    CHECK(part("offline").active());
    CHECK(text("m_labelScore") == "积分 --");
}
TEST_CASE_FIXTURE(ActivityFixture, "without services nobody has to register for the battle") {
    settings.set("service=off");
    TarnellSDK::instance->initSDK();
    UIActivityTwoYears::Show();
    seconds(0.3);
    CHECK(part("offline").active());
}
