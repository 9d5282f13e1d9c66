#include "game/growth/rules/GrowLineDataManager.h"
#include "game/core/ItemManager.h"
#include "game/core/PlayerUtils.h"
#include "game/level_map/rules/ModelLevel_Interface.h"
#include "tests/game/heroes/HeroFixture.h"

namespace {
// Two levels' worth of stars, three train levels and 30. Each grow level takes 5 clicks of 10 coins and opens
// with the train level of its number; a value's bonus is ten times its grow level, and 1.
struct GrowthFixture : HeroFixture {
    ModelLevel_Interface map;
    GrowLineDataManager line;
    GrowthFixture() {
        tableText("GrowData_PassedlevelExpConfig", "<ArrayOfGrowData_PassedLevelExpVO>"
                                                   "<GrowData_PassedLevelExpVO><PassLevel>1</PassLevel><Star1Exp>1</Star1Exp><Star2Exp>2</"
                                                   "Star2Exp><StarAllExp>10</StarAllExp></GrowData_PassedLevelExpVO>"
                                                   "<GrowData_PassedLevelExpVO><PassLevel>2</PassLevel><Star1Exp>3</Star1Exp><Star2Exp>4</"
                                                   "Star2Exp><StarAllExp>20</StarAllExp></GrowData_PassedLevelExpVO>"
                                                   "</ArrayOfGrowData_PassedLevelExpVO>");
        std::string levels, additions, details;
        for (const int level : {1, 2, 3, 30})
            levels +=
                textOf("<GrowData_LevelExpVO><Level>{}</Level><NeedExp>{}</NeedExp><CurrExp>40</CurrExp><LastExp>{}</LastExp></GrowData_LevelExpVO>",
                       level, 20 * (level - 1), 20 * (level - 1));
        for (int level = 0; level <= 30; ++level) {
            additions += textOf("<GrowData_AdditionConfig><scoreAddConfigId>{}</scoreAddConfigId><coinAddConfigId>{}</"
                                "coinAddConfigId><itemtimeAddConfigId>{}</itemtimeAddConfigId>"
                                "<attackAddConfigId>{}</attackAddConfigId><critAddConfigId>999</critAddConfigId></GrowData_AdditionConfig>",
                                level, level, level, level);
            details += textOf("<GrowData_DetailConfig><id>{}</id><AddValue>{}1</AddValue><UnLockStarNum>{}</UnLockStarNum><NeedUpgradeTime>5</"
                              "NeedUpgradeTime><coinCostNum>10</coinCostNum></GrowData_DetailConfig>",
                              level, level, level);
        }
        tableText("GrowData_LevelExpConfig", "<ArrayOfGrowData_LevelExpVO>" + levels + "</ArrayOfGrowData_LevelExpVO>");
        tableText("GrowData_AdditionConfigList", "<ArrayOfGrowData_AdditionConfig>" + additions + "</ArrayOfGrowData_AdditionConfig>");
        tableText("GrowData_DetailConfigList", "<ArrayOfGrowData_DetailConfig>" + details + "</ArrayOfGrowData_DetailConfig>");
    }
    void value(GrowType type, int growLevel, int clicks = 0) {
        Item& item = ItemManager::instance->GetItem(GrowLineDataManager::GrowValueIdList[int(type)]);
        item.setLevel(growLevel + 1);
        item.setCount(clicks);
    }
    void trainTo(int level) { give(GrowLineDataManager::RmbStarItemId, 2 * (level - 1)); }  // ten experience for a star
};
}  // namespace

TEST_CASE_FIXTURE(GrowthFixture, "stars count as if they were won level by level") {
    struct Case {
        int stars, experience;
    };
    for (const Case& c :
         {Case{-3, 0}, {0, 0}, {1, 1}, {2, 3}, {3, 10}, {4, 13}, {5, 17}, {6, 30}, {7, 33}, {9, 50}, {11, 57}, {2'000'000'000, 2147483647}}) {
        CAPTURE(c.stars);
        CHECK(line.GetExpNumByGameStarNum(c.stars) == c.experience);
    }
    ModelLevel_Interface::AddStars(7);
    trainTo(2);
    CHECK(line.GetExpNumAll() == 53);
}

TEST_CASE_FIXTURE(GrowthFixture, "the train level and its bar") {
    struct Case {
        int boughtStars, level;
    };  // 20 experience a level
    for (const Case& c : {Case{0, 1}, {1, 1}, {2, 2}, {3, 2}, {4, 3}, {5, 29}, {58, 30}, {900, 30}})  // between 3 and 30 there is no row
        CHECK_MESSAGE(line.GetTrainLevelByStarNum(0, c.boughtStars) == c.level, c.boughtStars);
    trainTo(2);
    line.SetTrainLevelPrev();
    line.setPrevExpRation();
    give(GrowLineDataManager::RmbStarItemId, 5);  // two more make level 3 and a quarter
    CHECK(line.GetTrainLevelPrev() == 2);
    CHECK(line.GetPrevExpRation() == 0);
    line.setPrevExpRation();
    CHECK(line.GetExpNumByLevel(3) == 10);
    CHECK(line.GetExpNumByLevel(17) == 0);
    CHECK(line.GetExpMaxByLevel(17) == 1);
}

TEST_CASE_FIXTURE(GrowthFixture, "clicks, and what is open") {
    trainTo(2);
    CHECK(!line.IsLockedGrowValue(GrowType::Coin, 2));
    CHECK(line.IsLockedGrowValue(GrowType::Coin, 3));
    trainTo(1);
    CHECK(!line.IsLockedGrowValue(GrowType::Coin, 2));  // what was open once stays open
    CHECK(PlayerUtils::GetInt("GrowValues_2_2") == 1);

    struct Case {
        int level, clicks, add, levelThen, clicksThen;
    };
    for (const Case& c : {Case{1, 3, 1, 1, 4}, {1, 4, 1, 2, 0}, {1, 4, 2, 2, 0}, {30, 0, 9, 30, 0}}) {
        CAPTURE(c.level * 100 + c.clicks * 10 + c.add);
        value(GrowType::Coin, c.level, c.clicks);
        line.UpgradeGrowValue(GrowType::Coin, c.level, c.add);
        CHECK(line.GetGrowLevel(GrowType::Coin) == c.levelThen);
        CHECK(owned(1192) == c.clicksThen);
    }
}

TEST_CASE_FIXTURE(GrowthFixture, "all at once: up to the first level that is closed") {
    trainTo(3);
    value(GrowType::Score, 1, 2);  // 3 clicks, then two whole levels
    value(GrowType::Coin, 30);
    value(GrowType::Attack, 9);
    CHECK(line.GetOneKeyUpgradeNeedCoinAll() == 10 * (3 + 5 + 5) + 10 * 4 * 5);
    CHECK(line.DoOneKeyUpgradeGrowValues() == std::vector<int>{1, 0, 30, 9, 0});
    CHECK(line.GetGrowLevel(GrowType::Score) == 4);
    CHECK(line.GetGrowLevel(GrowType::ItemTime) == 4);
    CHECK(line.GetGrowLevel(GrowType::Coin) == 30);
    CHECK(line.GetGrowLevel(GrowType::Attack) == 9);
    CHECK(line.GetGrowLevel(GrowType::Crit) == 0);  // its rows lead nowhere
    CHECK(owned(1190) == 0);
    CHECK(line.GetOneKeyUpgradeNeedCoinAll() == 0);
}

TEST_CASE_FIXTURE(GrowthFixture, "what the values are worth in a run") {
    CHECK(line.GetScoreAddRate() == doctest::Approx(.01));  // grow level 0 is open
    CHECK(BufferManager::CalcCoin(1000) == 1010);
    value(GrowType::Score, 3, 3);
    value(GrowType::Attack, 2);
    CHECK(line.GetScoreAddRate() == doctest::Approx(.31));
    CHECK(line.GetAttackAddValue() == 21);
    CHECK(line.GetFightPoint() == 100 * 4 + 60 + 200 + 300 + 400 * 3);
    value(GrowType::Score, 2'000'000'000);  // a damaged save
    CHECK(line.GetScoreAddRate() == doctest::Approx(3.01));
    line.DoOneKeyUpgradeGrowValues();
}

TEST_CASE_FIXTURE(GrowthFixture, "a stale level or an unknown type lowers nothing and reads nothing") {
    value(GrowType::Coin, 3, 4);
    line.UpgradeGrowValue(GrowType::Coin, 0, 1);
    CHECK(line.GetGrowLevel(GrowType::Coin) == 4);
    CHECK(line.GetDetailConfigId(GrowType::Coin, 99) == 30);
    CHECK(line.GetDetailConfigId(GrowType(5), 3) == 0);
    CHECK(line.IsLockedGrowValue(GrowType(5), 0));
    CHECK(GrowLineDataManager::GetFightPointRate(GrowType(5)) == 0);
}

TEST_CASE_FIXTURE(GrowthFixture, "a newer experience table counts from the next start") {
    trainTo(2);
    CHECK(line.GetTrainLevel() == 2);
    table("GrowData_LevelExpConfig", "GrowData_LevelExpVO", {"<Level>1</Level>", "<Level>2</Level><NeedExp>999</NeedExp>"});
    CHECK(line.GetTrainLevel() == 2);
    CHECK(GrowLineDataManager().GetTrainLevel() == 1);
}
