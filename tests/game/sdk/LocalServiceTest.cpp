/*
 * Checks the services that answer the game from local data: the wheel's spins and offers, the
 * championship, the scores of the week and the letters. The cases build a service from a few lines
 * of Json or from the game's own content file, move the fixture's clock and read the answer as the
 * game would. Spins, scores and days outlast a single call, so the order of uploads, visits and
 * clock changes is part of each case.
 */
#include "engine/base/Text.h"
#include "engine/data/Json.h"
#include "game/core/PlayerUtils.h"
#include "game/level_map/rules/ModelLevel_ReadDatas.h"
#include "game/sdk/GameServices.h"
#include "game/sdk/local/LocalActivities.h"
#include "game/sdk/local/LocalChampionship.h"
#include "game/sdk/local/LocalRanks.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(GameFixture, "a clock that was years ahead at one start ends neither the free spins nor the championship") {
    constexpr double DAY = 24 * 3600, YEARS = 1000 * DAY;
    const LocalActivities activities(Json::object().with("freeSpins", 3));
    Json rivals = Json::list();
    rivals.add(Json::object().with("score", 50));
    const LocalChampionship championship(Json::object().with("rivals", rivals));
    // One start of the game: the clock is moved, and then both services are asked, so that each
    // can notice the new day.
    const auto start = [&](double later) {
        clock.setForward(later);
        activities.list();
        return championship.standings("1", "")["data"];
    };
    start(YEARS);
    // Takes the clock back by what the first start had added. Whatever was stored with the far
    // date must not keep the next days from counting.
    start(-YEARS);
    // Emptied, so that the 3 spins at the end can only be the gift of the new day.
    PlayerUtils::Save("LuckyWheelTimes", 0);
    championship.upload(Json::object().with("score", 60));
    const Json data = start(2 * DAY);
    // The 60 points beat the only rival's 50, so once that championship is over it is told as the
    // old rank 1.
    CHECK(data["oldrank"].integer() == 1);
    CHECK(data["time"].integer() <= 2 * DAY);
    CHECK(PlayerUtils::GetInt("LuckyWheelTimes") == 3);
}

// The rivals' scores once belonged to no battle, and a grown team passed them all with its first one.
TEST_CASE_FIXTURE(GameFixture, "the championship's first place takes all battles of a day") {
    Json file;
    REQUIRE(Json::read(files.text("content/service/championship.json"), file));
    for (int i = 0; i < file["rivals"].size(); ++i) {
        const Json& rival = file["rivals"][i];
        // Turns the score's formula around: score = fight value * boss's health / 10,000. The
        // division rounds down, so a score that is a point too low gives a health just below a
        // round number and fails the check.
        const long long health = rival["score"].integer() * 10'000LL / rival["fightValue"].integer();
        CAPTURE(rival["name"].text());
        CHECK((health == 1'000'000 || (health % 50'000 == 0 && health >= 100'000 && health <= 500'000)));  // that of one of the day's bosses
    }
    const LocalChampionship championship(file);
    constexpr int GROWN = 10'300;                                                       // the fight value of a team that can't grow much further
    const int cases[][2] = {{100'000, 8}, {300'000, 5}, {500'000, 2}, {1'000'000, 1}};  // the boss's health in the 1st, 5th, 9th and 10th battle
    for (const auto& [health, rank] : cases) {
        CAPTURE(health);
        // The rank follows totalScore, as score is the same each time. 10,300 * 100,000 / 10,000
        // gives 103,000 for the first row. For the last the product is 10,300,000,000, too much
        // for an int, hence the 1LL.
        championship.upload(Json::object().with("score", GROWN).with("totalScore", int(1LL * GROWN * health / 10'000)));
        CHECK(championship.standings("1", "")["data"]["myrank"]["rank"].integer() == rank);
    }
    // Long enough for a new championship, in which nothing has been uploaded yet.
    clock.pass(2 * 24 * 3600);
    const Json next = championship.standings("1", "")["data"];
    CHECK(next["myrank"]["rank"].text() == "0");  // said, and not left out: the game would go on with the old rank
    CHECK(next["oldrank"].integer() == 1);
}

TEST_CASE_FIXTURE(GameFixture, "a bought spin that is kept costs no free one") {
    constexpr const char* SPINS = "LuckyWheelTimes";
    const LocalActivities activities(Json::object().with("freeSpins", 1));
    // A visit on the next day: the clock passes a full day before the list is asked, because
    // asking is what brings the free spin.
    const auto visit = [&] {
        clock.pass(24 * 3600);
        activities.list();
        return PlayerUtils::GetInt(SPINS);
    };
    CHECK(visit() == 1);
    // The spin uses up the free one and leaves 0, and 5 bought ones are added. The next visit
    // therefore finds 5 + 1 = 6.
    PlayerUtils::Save(SPINS, activities.spin()["data"]["times"].integer() + 5);
    CHECK(visit() == 6);
    CHECK(visit() == 6);  // yesterday's free one is over
}

TEST_CASE_FIXTURE(GameFixture, "the wheel's offers bring each of the four cards in time") {
    Json file;
    REQUIRE(Json::read(files.text("content/service/activities.json"), file));
    const LocalActivities activities(file);
    std::string cards;
    for (int visit = 0; visit < 3; ++visit) {
        const Json offers = activities.list()[0]["config"]["charge"];
        REQUIRE(offers.size() == 2);  // the page has no room for more
        for (int i = 0; i < offers.size(); ++i) {
            const int card = offers[i]["item"].integer();
            // The player owns each offered card before his next visit, and that moves the offers
            // on: 201 and 202, then 203 and 204, then from the first again.
            give(card, 1);
            cards += textOf("{} ", card);
            // What is paid for has to be the card that is shown, so the payment data must carry
            // the same number between underscores.
            CHECK(offers[i]["chargeData"].text().find(textOf("_{}_", card)) != std::string::npos);
        }
    }
    CHECK(cards == "201 202 203 204 201 202 ");
}

TEST_CASE_FIXTURE(GameFixture, "the odds of the channel's wheel are those of its draws") {
    Json file;
    // The first slot has 30 of a hundred. The second is the last one and gets 100 - 30 = 70,
    // whatever its own number of 60 says.
    REQUIRE(Json::read(R"({"odds": [30, 60], "list": [{"activityType": 1, "config": {"luckyWheel": [
        {"isInGame": 1, "itemId": 1}, {"isInGame": 0, "itemId": 0, "name": "签名卡"}]}}]})",
                       file));
    CHECK(LocalActivities(file).odds() == "签名卡70%，钻石30%");  // what is missing to a hundred is the last slot's
}

TEST_CASE_FIXTURE(GameFixture, "a clock that was ahead at one start leaves the scores of the week and of the championship") {
    constexpr double YEAR = 365 * 24 * 3600;
    Json players = Json::list();
    players.add(Json::object().with("name", "A").with("score", 50));
    const auto ownScore = [](const Json& answer) { return answer["data"]["myrank"]["score"].integer(); };
    const LocalChampionship championship(Json::object().with("rivals", players));
    const LocalRanks ranks(Json::object().with("players", players));
    championship.upload(Json::object().with("score", 60));
    LocalRanks::upload(600);

    clock.setForward(YEAR);
    CHECK(ownScore(championship.standings("1", "")) == 0);
    // Uploaded under the wrong date, so it may not replace the 600 of the real week.
    LocalRanks::upload(10);
    // Undoes the year ahead. Both earlier scores have to be there again, so the start in between
    // may not have wiped them.
    clock.setForward(-YEAR);
    CHECK(ownScore(championship.standings("1", "")) == 60);
    CHECK(ownScore(ranks.list("1", "")) == 600);
}

namespace {
struct Adventure : MenuFixture {
    GameServices services;
    // Marks the level as won in the shared level data and then asks for the unread letters by the
    // platform call. Nobody reads them in between, so the number adds up from one call to the
    // next.
    int lettersAfterWinning(int level) {
        ModelLevel_ReadDatas::Alldata->GetLittleLevelData(LevelId(level))->SaveState(LockState::Complete);
        return PlatformClass::always(PlatformClass::Game).call("getNeverReadMailNum").integer();
    }
};
}  // namespace
TEST_CASE_FIXTURE(Adventure, "the king writes when the last level of the map is won") {
    frames();
    // Levels are counted from 1, so the length is also the id of the last one.
    const int last = ModelLevel_ReadDatas::Alldata->getLevelLength();
    CHECK(lettersAfterWinning(last - 1) == 1);  // the one that welcomes everybody
    CHECK(lettersAfterWinning(last) == 2);
}
