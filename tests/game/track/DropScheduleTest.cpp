#include "game/track/records/DropSchedule.h"
#include "game/track/pickups/HollinItem.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

static std::string playsWithFind(int from, int to, const std::vector<SideIntValue>& intervals, int most) {
    std::string plays;
    for (int play = from; play <= to; ++play) {
        DropSchedule schedule = HollinItem::ReadStoneData();
        if (schedule.isDue(play, intervals, most))
            plays += std::to_string(play) + ' ';
        HollinItem::SaveStoneData(schedule.last, schedule.interval, schedule.found);
    }
    return plays;
}

TEST_CASE_FIXTURE(GameFixture, "the edition's find falls by its intervals: the first, the third and so on, and then always the last") {
    CHECK(playsWithFind(1, 25, {{3, 3}, {2, 2}, {4, 4}, {5, 5}}, -1) == "4 8 13 18 23 ");
}
TEST_CASE_FIXTURE(GameFixture, "no more finds than there may be") { CHECK(playsWithFind(1, 20, {{2, 2}}, 2) == "3 5 "); }
TEST_CASE_FIXTURE(GameFixture, "who comes back after many plays goes on from there") {
    CHECK(playsWithFind(1, 5, {{3, 3}}, -1) == "4 ");
    CHECK(playsWithFind(100, 104, {{3, 3}}, -1) == "100 103 ");
}
TEST_CASE_FIXTURE(GameFixture, "the first find falls anywhere in its interval") {
    int first = 99, last = 0;
    for (int i = 0; i < 200; ++i) {
        DropSchedule schedule;
        int play = 1;
        while (!schedule.isDue(play, {{3, 5}}, -1))
            ++play;
        first = min(first, play);
        last = max(last, play);
    }
    CHECK(first == 4);
    CHECK(last == 6);
}
