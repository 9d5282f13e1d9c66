/*
 * A run is written into two cells of the game's shared data, a level number and a type, and must
 * be recognised from them again. The first test writes each kind of run with begin and reads it
 * back with current. The second makes sure that merely announcing a level, or marking a page in
 * the same cell, is not taken for a run.
 */
#include "game/core/RunChoice.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>
using Data = GameDataManager;
using enum G_DataType;

// The logs and older saves know a run by these numbers.
TEST_CASE_FIXTURE(GameFixture, "a run that begins is told from all others by its two cells") {
    struct Case {
        std::string what;
        RunChoice run;
        int level, type, total;
    };
    const Case cases[] = {
        {"a level of the map", {RunChoice::MapLevel, LevelId(3)}, 2, 0, 60},
        {"a level beside the trail", {RunChoice::MapLevel, LevelId(-2)}, -3, 0, 60},
        {"the same number on the edition's page", {RunChoice::EditionLevel, LevelId(3)}, 2, 1, 60},
        {"the holiday boss", {RunChoice::HolidayBoss, LevelId(-14)}, -15, 0, 60},
        {"the endless run, which has no mission", {RunChoice::Endless}, -1, -1, 7},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // These values are put there so that it shows whether begin touches them. A run with a
        // mission gets the total of 60 and a progress of 0, while the endless run must leave 7 and
        // 5 alone.
        Data::setVal(Task_Total, 7);
        Data::setVal(Task_Progress, 5);
        c.run.begin(60);
        // The cell holds the level's number less one, below zero too: 3 is stored as 2 and -2 as
        // -3.
        CHECK(Data::getVali(Game_Level) == c.level);
        CHECK(Data::getVali(Game_Level_Type) == c.type);
        CHECK(Data::getVali(Task_Total) == c.total);
        CHECK(Data::getVali(Task_Progress) == (c.total == 60 ? 0 : 5));
        CHECK(RunChoice::current() == c.run);
    }
}

TEST_CASE_FIXTURE(GameFixture, "neither a tap on a level nor a page's mark is a run") {
    CHECK(RunChoice::current() == RunChoice());
    RunChoice{RunChoice::MapLevel, LevelId(3)}.begin();
    // Announcing level 8 must not store a 7, so the level last begun stays in the cell.
    RunChoice{RunChoice::EditionLevel, LevelId(8)}.announce();
    CHECK(Data::getVali(Game_Level) == 2);  // until he starts it
    RunChoice{}.announce();
    CHECK(Data::getVali(Game_Level_Type) == -1);
    CHECK(Data::getVali(Game_Level) == 2);
    {
        // The mark lasts as long as this object. When the block ends, the level number 2 is back
        // in the cell.
        const PageMarked pack(PageMark::PetPack);
        CHECK(Data::getVali(Game_Level) == -20);
        CHECK(RunChoice::current() == RunChoice());
    }
    CHECK(Data::getVali(Game_Level) == 2);
    for (const auto& [page, number] : {std::pair{PageMark::BattleResult, -10}, {PageMark::HolidayBoss, -16}, {PageMark::OnlineReward, -18}}) {
        markPage(page);
        CHECK(Data::getVali(Game_Level) == number);
        CHECK(RunChoice::current() == RunChoice());
    }
}
