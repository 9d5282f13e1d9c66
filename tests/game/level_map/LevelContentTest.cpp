/*
 * Checks the level tables that the game ships with against each other and against the code that
 * uses them. Authored loads them through ModelLevel_ReadDatas and opens the tables of the runs and
 * the enemies beside them, which lets the cases compare what the map displays with what a run
 * counts. A failure here points to a wrong row, or to a rule that rows and code no longer share.
 * The last case needs no table and checks the places of the trail alone.
 */
#include "game/basics/LevelAttribute.h"
#include "game/level_map/ModelLevelPosition.h"
#include "game/level_map/rules/LevelRules.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

namespace {
struct Authored : GameFixture {
    LevelRules rules;
    const DatasClass& all = *ModelLevel_ReadDatas::Alldata;
    // Members are built in the order they stand in: these empty lists must come before the tables
    // that take them, and rules before the data is reached through all.
    const std::vector<GameLevelData> noLevels;
    const std::vector<EnemyAttributeData> noEnemies;
    Table<GameLevelData> runs{"gamelevel", noLevels, &GameLevelData::id};
    Table<EnemyAttributeData> enemies{"EnemyAttribute", noEnemies};
    Authored() { ModelLevel_ReadDatas::Initialize(); }
    // Kinds count from 1 and rows from 0, so kind 3 is looked for in row 2. An enemy without hit
    // points doesn't count as being there.
    bool hasEnemy(int level, int kind) {
        return bool(enemies.find([=](const EnemyAttributeData& row) { return row.levelId == level && row.id == kind - 1 && intOf(row.hp) > 0; }));
    }
};
}  // namespace

TEST_CASE_FIXTURE(Authored, "all that the level tables name is there") {
    // Names that another table lacks are logged while the tables are read, so a silent log means
    // that the references hold.
    CHECK(log.lines == std::vector<std::string>{});
    CHECK(all.getLevelLength() > 0);
    for (const int chapter : all.bigLevelShowDatas())
        CHECK(all.GetChapterLevelNumber(chapter) >= 3);  // the map centres on the third
    // Each special level needs a place on the map, and the places are kept in code, not in the
    // table.
    CHECK(ModelLevelPosition().specialPos.size() == all.levelSpecialData.rows().size());
    for (const LittleLevelData* level : all.littleDatas()) {
        CAPTURE(level->id);
        CHECK(level->levelConditionsIds.size() == 3);
        for (const std::vector<int>& drops : level->levelRewardIds)
            CHECK(!drops.empty());
    }
    CHECK(all.GetLittleLevelData(LevelId(1))->levelGift == 0);  // its win leads to the newcomer's gift
}

// The display shows the mission, the run counts by its own table: a level could never end as it says.
static bool hasForestBoss(const GameLevelData& run) { return run.addObject.find("Boss,") != std::string::npos; }
TEST_CASE_FIXTURE(Authored, "the run asks for what the map says, and the enemies for it exist") {
    for (const LittleLevelData* level : all.littleDatas()) {
        CAPTURE(level->id);
        const Row<GameLevelData> run = runs.row(level->id);
        // Without a run there is nothing to compare, and the lines below reach into the row.
        REQUIRE(run);
        const Row<LevelMission> mission = all.MissionList.row(level->unDoneMissionIds.at(0));
        CHECK(mission->Mission_type == run->type);
        CHECK(mission->Mission_Value == run->target);
        CHECK(run->target > 0);
        CHECK((run->loop == 0 || level->id == -2));  // a road that ends could end before the goal; the treasure road's end is its goal
        // The crow is asked for by name. For the later types the kind is the distance from
        // Type_KillEnemy: one type further is kind 1. A forest boss stands among the run's added
        // objects, not among the enemies, and is left out of the search.
        const LevelType type = LevelType(run->type);
        if (type == Type_KillEnemy)
            CHECK(hasEnemy(level->id, LevelEnemyAttribute::Type_Enemy_Crow));
        else if (type > Type_KillEnemy && type <= Type_KillFly && !hasForestBoss(*run))
            CHECK(hasEnemy(level->id, run->type - int(Type_KillEnemy)));
    }
}

TEST_CASE_FIXTURE(Authored, "the map warns who is behind, and not who spends what levels and the sign-in bring") {
    struct Case {
        int level, hero, weapon;
        bool behind;
    };
    // Either shortfall is enough to be behind. In level 34 hero 5 with weapon 10 passes and hero 4
    // with weapon 9 doesn't; so the level asks for hero 5, for weapon 10, or for both. Changed
    // minimums must keep every row here true.
    const Case cases[] = {
        {21, 3, 9, false}, {25, 4, 10, false}, {32, 4, 13, false}, {43, 5, 15, false},  // who always takes the cheapest step
        {21, 4, 7, false}, {28, 5, 9, false},  {34, 5, 10, false}, {43, 6, 11, false},  // who saves for his hero, too
        {28, 3, 5, true},  {34, 4, 5, true},   {34, 4, 9, true},                        // who loses one try in three or more
    };
    for (const Case& c : cases) {
        CAPTURE(c.level);
        const LittleLevelData& level = *all.GetLittleLevelData(LevelId(c.level));
        CHECK((c.hero < level.minRoleLevel || c.weapon < level.minWeaponLevel) == c.behind);
    }
}

TEST_CASE_FIXTURE(Authored, "speeds are those the road is laid for") {
    // The speed of the last run that was compared. Skipped runs don't touch it, so a slow level
    // with enemies doesn't lower the bar for those behind it.
    int before = 0;
    for (const GameLevelData& run : runs.rows()) {
        if (run.id < 1 || hasForestBoss(run) || run.type == int(Type_RunAfter)
            || enemies.find([&](const EnemyAttributeData& row) { return row.levelId == run.id; }))
            continue;  // slower: a finger must strike the enemies
        CAPTURE(run.id);
        CHECK(run.moveSpeed >= before);
        before = int(run.moveSpeed);
    }
    // Fixes the slope, not only its direction: from 130 in the first level to at most 160 in the
    // tenth, and 200 at the last one compared.
    CHECK(runs.row(1)->moveSpeed == 130);
    CHECK(runs.row(10)->moveSpeed <= 160);
    CHECK(before == 200);
}

TEST_CASE("a chapter with more levels than the trail has places gives each a place of its own") {
    const ModelLevelPosition trail;
    // Places count from 0. Three levels fit and use the fixed nodes as they are; with 21 the last,
    // place 20, takes the last node and the others share out the way to it.
    CHECK(trail.ofLevel(2, 3) == trail.levelNodesPos[2]);
    CHECK(trail.ofLevel(20, 21) == trail.levelNodesPos.back());
    for (int place = 1; place < 21; ++place)
        CHECK(trail.ofLevel(place, 21).y - trail.ofLevel(place - 1, 21).y > 100);
}
