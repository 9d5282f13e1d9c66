#include "game/events/rules/Hollin_ReadDatas.h"
#include "game/level_map/rules/LevelRules.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

namespace {
struct Page : GameFixture {
    LevelRules map;
    Hollin_ReadDatas page;
    void activity(const std::string& fields) {
        tableText("Hollin_Activity_Config",
                  "<ArrayOfHollin_DatasClass><Hollin_DatasClass>" + fields + "</Hollin_DatasClass></ArrayOfHollin_DatasClass>");
    }
    void levels(int count) {
        std::string rows;
        for (int id = 1; id <= count; ++id)
            rows += textOf("<LittleConfigTmp><levelID>{}</levelID></LittleConfigTmp>", id);
        tableText("Hollin_Activity_Level_Config", "<ArrayOfLittleConfigTmp>" + rows + "</ArrayOfLittleConfigTmp>");
    }
};
}  // namespace

TEST_CASE_FIXTURE(Page, "the daily gift: one thing of each group") {
    struct Case {
        const char *labels, *drops, *weights, *groups, *description;
    };  // drops of a group, then its weights
    const Case cases[] = {
        {"A,A,B,B", "11,12,21,22", "50,50,30,30", "11 12 /50 50  21 22 /30 30  ", "A\nB"},
        {"A,B,A", "1,2,3", "10,20,30", "1 /10  2 3 /20 30  ", "A\nB"},  // one that comes again joins the last group
        {"A,B", "1,2,3", "10", "1 /10  ", "A"},                         // lists of different lengths
        {"A", "x", "10", "", ""},
    };
    for (const Case& c : cases) {
        CAPTURE(c.labels);
        activity(textOf("<id>1</id><rewardDescStr>{}</rewardDescStr><rewardStr>{}</rewardStr><rewardRateStr>{}</rewardRateStr>", c.labels, c.drops,
                        c.weights));
        const Hollin_Exclusive_Reward& gift = *page.hollinExclusiveReward();
        std::string groups;
        for (const Hollin_Exclusive_Reward::Group& group : gift.rewardItems) {
            for (const int drop : group.drops)
                groups += textOf("{} ", drop);
            groups += "/";
            for (const int weight : group.weights)
                groups += textOf("{} ", weight);
            groups += " ";
        }
        CHECK(groups == c.groups);
        CHECK(gift.description == c.description);
    }
    activity("<id>1</id><rewardDescStr>A,A,B,B</rewardDescStr><rewardStr>11,12,21,22</rewardStr><rewardRateStr>50,50,30,30</rewardRateStr>");
    int first = 0, second = 0;
    for (int i = 0; i < 1000; ++i)
        for (const int drop : page.hollinExclusiveReward()->getExclusiveReward())
            ++(drop < 20 ? first : second);
    CHECK(first == 1000);
    CHECK(second > 550);
    CHECK(second < 650);
}

TEST_CASE_FIXTURE(Page, "the last level is the dungeon; without levels or rows the page has less") {
    activity("<id>3</id>");
    levels(10);
    CHECK(page.hollinExclusiveMission()->levelData.size() == 9);
    CHECK(!page.hollinExclusiveDungeons());
    activity("<id>2</id><rewardStr>1160</rewardStr><rewardRateStr>0</rewardRateStr>");
    const Row<Hollin_Exclusive_Dungeons> dungeon = page.hollinExclusiveDungeons();
    CHECK(dungeon->levelData->id == 10);
    CHECK(dungeon->getReward(true) == 1160);
    CHECK(dungeon->getReward(false) == -1);
    CHECK(!page.exclusiveLevel(LevelId(11)));
    levels(0);
    CHECK(dungeon->levelData->id == 10);  // a screen may still look at it
    CHECK(!page.hollinExclusiveDungeons());
    CHECK(!page.exclusiveLevel(LevelId(1)));
    tableText("Hollin_Activity_Config", "<ArrayOfHollin_DatasClass/>");
    CHECK(!page.hollinExclusiveReward());
}
