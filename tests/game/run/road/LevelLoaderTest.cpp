#include "game/run/road/LevelLoader.h"
#include "game/core/RunChoice.h"
#include "game/run/road/RoadManager.h"
#include "game/runner/ObjectPool.h"
#include "tests/game/run/LevelFixture.h"
#include <algorithm>

namespace {
struct LoaderFixture : LevelFixture {
    ObjectPool& pool = *ObjectPool::self;
    // A fresh preloader for level 1 with this row; the progress that a loading screen sees.
    std::vector<float> load(const std::string& row) {
        open(row);
        LevelLoader& loader = *make("<node><ObjectPool prefabs='TreeTool02' obstract1='tantiao'/><LevelLoader/></node>").component<LevelLoader>();
        std::vector<float> seen;
        while (loader.progress < 1 && seen.size() < 2000) {
            frame();
            seen.push_back(loader.progress);
        }
        return seen;
    }
};
}  // namespace

TEST_CASE_FIXTURE(LoaderFixture, "a level is loaded bit by bit, and names that lead nowhere don't hold it up") {
    for (const char* extras : {"", "<addObject>meadow_jump_a,7;unicorn,3</addObject>"}) {
        CAPTURE(extras);
        const std::vector<float> seen = load(std::string("<type>2</type><target>9</target>") + extras);
        CHECK(seen.back() == 1);
        CHECK(seen.size() > 3);
        CHECK(std::is_sorted(seen.begin(), seen.end()));
        CHECK(ObjectPool::self->CheckObjectExist("scene_meadow_1"));
        CHECK(ObjectPool::self->CheckObjectExist("meadow_jump_a"));  // a piece names it
        CHECK_FALSE(ObjectPool::self->CheckObjectExist("scene_snow_1"));
    }
    log.lines.clear();
}
TEST_CASE_FIXTURE(LoaderFixture, "lessons are due once, each on its own levels") {
    struct Case {
        int levelId, type;
        bool moves, crows;
    };
    for (const Case& c :
         {Case{-1, 0, true, true}, {0, 0, true, false}, {0, 1, false, false}, {1, 0, false, true}, {2, 0, false, false}, {149, 0, false, true}}) {
        CAPTURE(c.levelId);
        RunChoice::fromCells(c.levelId, c.type).begin();
        pool.TutorialCheck(c.levelId);
        CHECK(pool.isLevelTutoral == c.moves);
        CHECK(pool.isCrowTutoral == c.crows);
    }
    pool.levelId = -1;
    pool.isWingEffect = false;
    pool.SaveLevelTutorial(false);
    pool.TutorialCheck(-1);
    CHECK_FALSE(pool.isLevelTutoral);
    CHECK_FALSE(pool.ReadLevelTutorial());
    CHECK(pool.CheckCrowTutorial());
    CHECK(pool.isWingEffect);
    pool.TutorialCheck(0);
    CHECK(pool.isLevelTutoral);
    CHECK(pool.ReadBossMovie());
    pool.SaveBossMovie();
    CHECK_FALSE(pool.ReadBossMovie());
}

TEST_CASE_FIXTURE(LoaderFixture, "enemies are prepared for a fight, obstacles for a race") {
    load("<type>3</type><target>9</target>");
    CHECK(ObjectPool::self->CheckObjectExist("StoneEnemy"));
    CHECK(ObjectPool::self->CheckObjectExist("blood_guai"));
    load("<type>2</type><target>9</target>");
    CHECK_FALSE(ObjectPool::self->CheckObjectExist("StoneEnemy"));
    CHECK(ObjectPool::self->CheckObjectExist("tantiao"));
    for (int i = 0; i < 20; ++i)
        ObjectPool::self->getObject("TreeTool02");
    CHECK(ObjectPool::self->missed("TreeTool02") == 0);
}
