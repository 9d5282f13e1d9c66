/*
 * Plays runs against the rank manager and reads back the day's bests, the week's list and the
 * share of players beaten. Scores go in through its save and handle methods, while what the rank
 * service answers arrives some frames later, so the tests wait before they look. A restart
 * destroys the services' node and builds another, so what is still there afterwards was stored
 * outside it. The tests reach a new day or week by moving the fixture's clock.
 */
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/core/GameEvents.h"
#include "game/core/PlayerUtils.h"
#include "tests/game/sdk/ServiceFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(ServiceFixture, "the best run of a day") {
    start();
    RankManager* ranks = RankManager::instance.get();
    CHECK(ranks->SaveScore(100));
    // An equal score is no new best, so the same 100 is refused the second time.
    CHECK_FALSE(ranks->SaveScore(100));
    CHECK(ranks->SaveDistance(40));
    restart();
    CHECK(RankManager::instance->highestScore == 100);
    CHECK(RankManager::instance->highestDistance == 40);
    clock.setForward(24 * 3600);
    GameEventDispatcher::dispatcherEvent(NewDayEvent());
    CHECK_FALSE(RankManager::instance->SaveScore(90));  // a program that runs past midnight goes on with its day
    restart();
    CHECK(RankManager::instance->highestScore == 0);
    CHECK(RankManager::instance->highestDistance == 0);
}

TEST_CASE_FIXTURE(ServiceFixture, "the rank list holds the player's own best of the week") {
    start();
    RankManager& ranks = *RankManager::instance;
    // Asks for the list and returns the player's own rank. The callback must not run inside the
    // call, and the wait has to outlast the answer because the callback refers to a local flag.
    const auto fetch = [&] {
        bool there = false;
        ranks.GetGameRank([&there] { there = true; });
        CHECK_FALSE(there);
        wait(1);
        CHECK(there);
        return ranks.mUserInfo.rank;
    };
    CHECK(fetch() == 0);  // 2026-05-01 is a Friday
    CHECK(ranks.overTime == "2天11时59分");
    CHECK(ranks.rankUsersInfo.size() == 50);
    for (const auto& [score, listed] : {std::pair{500, false}, {40000, true}, {30000, true}, {200000, true}}) {
        CAPTURE(score);
        ranks.HandlePlayerScoreOnGameOver(score);
        const int own = fetch();
        CHECK(own > 0);
        CHECK((own <= 50) == listed);
        int before = 1 << 30, seen = 0;
        for (const TarnellUserInfo& row : ranks.rankUsersInfo) {
            const int points = std::stoi(row.score);
            CHECK(points <= before);
            before = points;
            // Adds 1 for a row that agrees in player, rank and score, so a missing or doubled row
            // fails below. After 30000 the row still has to carry the earlier 40000.
            seen += row.userId == TarnellSDK::getUid() && row.rank == own && row.score == ranks.mUserInfo.score;
        }
        CHECK(seen == listed);
    }
    CHECK(ranks.mUserInfo.rank == 1);
    // Three days after the Friday is a Monday.
    clock.setForward(3 * 24 * 3600);
    restart();
    RankManager::instance->GetGameRank({});
    wait(1);
    CHECK(RankManager::instance->mUserInfo.rank == 0);  // a new week
}

TEST_CASE_FIXTURE(ServiceFixture, "what share of all players a run beats") {
    start();
    RankManager& ranks = *RankManager::instance;
    RankManager::setBeatInfo(50, 20000);
    // The share grows in proportion: 1000 of 20000 gives 2.5 of the 50 percent. It stays between 1
    // and 100, so 0 points still give 1, and 100000 points give 100 instead of 250.
    for (const auto& [score, share] : {std::pair{1000, 2.5f}, {0, 1.0f}, {100000, 100.0f}})
        CHECK(RankManager::getBeatInfo(score) == doctest::Approx(share));

    struct Case {
        const char *answer, *said;
    };
    // An answer is the share, an underscore and the distance to the first place. Distance 0 means
    // first place whatever the share says, and an answer lacking a readable half leaves the text
    // empty.
    const Case cases[] = {
        {"43%_124123", "[000000]你已经超过了全国[ff0000]43%[-]的玩家。\n距离第一名还差124123积分。"},
        {"88%_0", "[000000]恭喜你成功打败全国[ff0000]所有玩家[-]。\n成为第一名！"},
        {"88%", ""},
        {"x_5", ""},
        {"5_x", ""},
        {"", ""},
    };
    for (const Case& c : cases) {
        CAPTURE(c.answer);
        ranks.detail = "";
        ranks.onGotBeatOver(c.answer);
        CHECK(ranks.detail == c.said);
    }
    CHECK(RankManager::getBeatInfo(5) == 100);  // the first place: nothing is left to it

    std::string said;
    GameDataManager::setVal(G_DataType::Score_Game, 96000);
    // The callback runs twice: within the call with the waiting text, then with the answer.
    ranks.HandlePlayerScoreOnDie([&said](const std::string& text) { said = text; });
    CHECK(said == "[000000]网络连接中...[-]");
    wait(1);
    CHECK(said.starts_with("[000000]你已经超过了全国[ff0000]9"));
    ranks.HandlePlayerScoreOnDie([&said](const std::string& text) { said = text; });
    CHECK(said.starts_with("[000000]恭喜你成功打败全国[ff0000]"));  // no new best: reckoned here
}

TEST_CASE_FIXTURE(ServiceFixture, "a rank list that is damaged still ends the waiting") {
    AskedServices asked;
    start();
    const char* const answers[] = {"{", R"({"status":0})", R"({"status":1})", R"({"status":1,"data":{"rank":[1,{"rank":"x"}],"time":"x"}})",
                                   R"({"status":1,"data":{"myrank":{"rank":3}}})"};
    int ended = 0;
    for (const char* answer : answers) {
        RankManager::instance->GetGameRank([&ended] { ++ended; });
        asked.send("onGotRankInfo", answer);
        wait(0.2f);
    }
    // One end for each question, whether its answer was cut off, refused or of the wrong types.
    CHECK(ended == 5);
    CHECK(RankManager::instance->mUserInfo.rank == 3);
    // Seconds are dropped and less than a minute gives no text: 90061 is 86400 + 3600 + 60 + 1.
    for (const auto& [seconds, text] : {std::pair{59, ""}, {-5, ""}, {60, "0天0时1分"}, {3600, "0天1时0分"}, {90061, "1天1时1分"}})
        CHECK(RankManager::GetTimeFormatStr(seconds) == text);
}
