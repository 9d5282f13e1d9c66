#include "game/basics/LevelAttribute.h"
#include "game/events/rules/EventRules.h"
#include "game/level_map/rules/LevelRules.h"
#include "tests/game/ContentFixture.h"

namespace {
struct Events : Content {
    LevelRules levels;
    EventRules events;
    Events() { ModelLevel_ReadDatas::Initialize(); }
    void drop(int id) { CHECK_MESSAGE(bool(ModelLevel_ReadDatas::Alldata->DropLists.row(id)), row << ": no drop " << id); }
};
}  // namespace

TEST_CASE_FIXTURE(Events, "every level of the holiday boss has its minions and rewards") {
    NewYearActivityManager& boss = NewYearActivityManager::current();
    int strength = 0;
    for (int level = 1; boss.GetQuenthVOByIndex(level); ++level) {
        row = textOf("boss level {}", level);
        const QuenthVO& now = *boss.GetQuenthVOByIndex(level);
        CHECK_MESSAGE(now.BossHP > strength, row);
        strength = now.BossHP;
        CHECK_MESSAGE(now.LastBeatHP < now.vecAngryHP.back(), row);
        CHECK_MESSAGE(!now.vecRewardLsts.empty(), row);
        for (const std::vector<QuenthRwdVO>& group : now.vecRewardLsts)
            for (const QuenthRwdVO& reward : group)
                item(reward.ID);
        const std::vector<BossStepConfig>* const steps = boss.GetBossStepCfgVO(level);
        REQUIRE_MESSAGE(steps, row);
        CHECK_MESSAGE(steps->back().bossLastHp == 0, row);
        for (const BossStepConfig& step : *steps)
            CHECK_MESSAGE(step.enemyAttribute.size() == 5, row << ": who may stand there isn't named");
    }
    CHECK(strength > 10'000);
    CHECK(log.lines.empty());
}

TEST_CASE_FIXTURE(Events, "the partner edition's page: levels that can be run, gifts that exist") {
    const std::vector<GameLevelData> none;
    const Table<GameLevelData> runs{"Yarrowgamelevel", none, &GameLevelData::id};
    const Hollin_ReadDatas& page = Hollin_ReadDatas::current();
    CHECK(page.hollinExclusiveMission()->levelData.size() == 10);
    CHECK(page.hollinExclusiveDungeons()->levelData->id == 11);  // where the edition's find is laid
    for (int id = 1; id <= 11; ++id) {
        row = textOf("partner level {}", id);
        const LittleLevelData& level = *page.exclusiveLevel(LevelId(id));
        const Row<LevelMission> mission = ModelLevel_ReadDatas::Alldata->MissionList.row(level.unDoneMissionIds.at(0));
        REQUIRE_MESSAGE(bool(mission), row);
        CHECK_MESSAGE(runs.row(id)->target == mission->Mission_Value, row);
        for (const int condition : level.levelConditionsIds)
            CHECK_MESSAGE(bool(ModelLevel_ReadDatas::Alldata->conditions.row(condition)), row);
    }
    const Hollin_Exclusive_Reward& gift = *page.hollinExclusiveReward();
    CHECK(gift.description == "金币\n钻石\n道具");
    for (const Hollin_Exclusive_Reward::Group& group : gift.rewardItems)
        for (const int id : group.drops)
            drop(id);
    for (const int id : page.hollinExclusiveMission()->rewardItem)
        drop(id);
    item(page.hollinExclusiveDungeons()->itemID);
    for (const std::string& name : {gift.spriteName, page.hollinExclusiveDungeons()->spriteName, page.hollinExclusiveMission()->spriteName,
                                    page.hollinExclusiveHappyHit()->spriteName})
        sprite(name);
    CHECK(log.lines.empty());
}
