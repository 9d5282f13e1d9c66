/*
 * Checks the rules of a level on a road of the test's own: when its goal is reached, how its clock
 * runs, what its stars count, and how its tables, stories and surroundings are read. A test writes
 * a level as a row of the table, lets LevelFixture open or begin it, sets the hero's counts
 * directly and steps on. Tests that play several levels call Restart between them, so that the
 * counts of one don't reach the next.
 */
#include "engine/draw/Haze.h"
#include "engine/draw/Light.h"
#include "engine/draw/Model.h"
#include "game/core/G_DataType.h"
#include "game/run/road/MapManager.h"
#include "game/run/road/RoadUtil.h"
#include "game/run/road/RunTheme.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/items/ItemsFactory.h"
#include "tests/game/run/LevelFixture.h"

TEST_CASE_FIXTURE(LevelFixture, "a goal is reached by what it asks for, in the step in which that is so") {
    PlayerAttribute& counts = *hero.attribute;
    struct Case {
        const char* what;
        std::string row;
        std::function<void()> almost, done;
    };
    // The number and the kind are copied, because the function that is returned runs long after
    // this call has ended.
    const auto kill = [&](int kind, int count) { return [&counts, kind, count] { counts.AddEnemyCount(kind, count); }; };
    const auto coins = [](int count) { return [count] { GameDataManager::setVal(G_DataType::Coin_Collection, count); }; };
    // The first function stops just short of the goal and the second reaches it. Kills and
    // distances add up, 490 and 10 to 500, while coins are set to their new number. Seven kills of
    // the wrong kind don't help, two of the right one do. For who flees, the length of the list
    // counts and not the target: 2 and 1 make the three that are listed, although the target is
    // 60.
    const Case cases[] = {
        {"coins", "<type>1</type><target>5</target>", coins(4), coins(5)},
        {"a distance", "<type>2</type><target>500</target>", [&] { counts.AddDistance(490); }, [&] { counts.AddDistance(10); }},
        {"any kills", "<type>3</type><target>3</target>", kill(2, 2), kill(4, 1)},
        {"kills of a kind", "<type>5</type><target>2</target>", kill(1, 7), kill(2, 2)},
        {"things found", "<type>10</type><target>2</target><other>3,7</other>", [&] { counts.AddItemCount(1); }, [&] { counts.AddItemCount(1); }},
        {"things knocked out of who flees, as many as are listed", "<type>12</type><target>60</target><other>3,6,9</other>",
         [&] { counts.AddItemCount(2); }, [&] { counts.AddItemCount(1); }},
        {"waves", "<type>15</type><target>2</target><other>3,1,9</other>", [&] { counts.WaveDefendCount = 1; }, [&] { counts.WaveDefendCount = 2; }},
        {"who is chased", "<type>19</type><target>1</target>", [] {}, [&] { counts.ChaseCount = 1; }},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        begin(c.row);
        level.StartCountdown();
        c.almost();
        step();
        CHECK(!level.IsCompleted());
        c.done();
        step();
        CHECK(level.IsCompleted());
        CHECK(cell(G_DataType::Task_Progress) >= cell(G_DataType::Task_Total));
        hero.Restart();
    }
}

TEST_CASE_FIXTURE(LevelFixture, "who defends himself long enough has won; the clock stands while he is transformed") {
    begin("<type>11</type><target>2</target><other>3,1</other>");
    CHECK(cell(G_DataType::Game_Time_Remain) == 2);
    step(60);
    CHECK(cell(G_DataType::Game_Time_Remain) == 2);  // it waits for the stop
    level.StartCountdown();
    ItemsFactory::factory->SetItemValue(ITEM_SHAPECHANGED, 100);
    step(200);
    CHECK(!level.IsCompleted());
    // Sixty steps without the other shape bring the clock from 2 down to 0, so the two hundred
    // before them show that it stood still.
    ItemsFactory::factory->SetItemValue(ITEM_SHAPECHANGED, 0);
    step(60);
    CHECK(cell(G_DataType::Game_Time_Remain) == 0);
    REQUIRE(until([&] { return level.IsCompleted(); }, 1));
}
TEST_CASE_FIXTURE(LevelFixture, "who lets the fleeing boss go dies, and has half a minute more when he comes back") {
    begin("<type>12</type><target>1</target><other>1,2</other>");
    level.StartCountdown();
    // Here the target is the time, one second, and he has knocked out neither of the two listed
    // things.
    REQUIRE(until([&] { return hero.m_playerState == PlayerState::dead; }, 2));
    // The screen may hear of his death later than the state changes, so it gets a wait of its own.
    REQUIRE(until([&] { return screens.deaths == 1; }));
    hero.Revive();
    CHECK(cell(G_DataType::Game_Time_Remain) == 30);
}

TEST_CASE_FIXTURE(LevelFixture, "what the stars are counted by") {
    struct Case {
        const char* what;
        std::string row;
        int rating;
    };
    // All counts are filled in for each case and differ from one another, so the rating tells
    // where it came from: 2 are those who got past, 3 the coins, 4 the kills. The -1 set
    // beforehand has to survive the reward level, which rates nothing.
    const Case cases[] = {
        {"the coins", "<type>1</type><target>3</target>", 3},
        {"who got past, where kills count", "<type>3</type><target>4</target>", 2},
        {"nothing on a reward level", "<type>17</type><target>1</target>", -1},
        {"the coins in a chase, too", "<type>19</type><target>1</target>", 3},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        begin(c.row);
        GameDataManager::setVal(G_DataType::Tmp_Data1, -1);
        hero.attribute->AddLostEnemy(2);
        GameDataManager::setVal(G_DataType::Coin_Collection, 3);
        hero.attribute->AddEnemyCount(1, 4);
        hero.attribute->ChaseCount = 1;
        level.StartCountdown();
        REQUIRE(until([&] { return level.IsCompleted(); }, 4));
        CHECK(cell(G_DataType::Tmp_Data1) == c.rating);
        hero.Restart();
    }
}

TEST_CASE_FIXTURE(LevelFixture, "a story is told once, and not again after the program was started anew") {
    struct Teller : FakeScreens {
        int told = 0;
        // Each story adds a digit, so a second telling of story 4 would make 44, and a wrong one
        // would show as well.
        void ShowStory(int id) override { told = told * 10 + id; }
    } teller;
    const std::string row = "<type>2</type><target>100</target><storyId>4</storyId>";
    open(row);
    CHECK(teller.told == 4);
    open(row);
    CHECK(teller.told == 4);
    CHECK(LevelManager::CheckStoryUsed(4));
    CHECK(!LevelManager::CheckStoryUsed(5));
}

TEST_CASE_FIXTURE(LevelFixture, "the tables: lists, waves, and what has no place in them") {
    const auto enemy = [](int of, const char* values) {
        return "<EnemyAttributeData><levelId>" + std::to_string(of) + "</levelId>" + values + "</EnemyAttributeData>";
    };
    // LevelFixture::open wraps this text in the row of level 1. The text closes that row itself
    // and adds the levels 2 and 3, leaving the last one open for the wrapper to close.
    open("<type>15</type><target>3</target><skyScale>1.5,20</skyScale><lostType>17,20</lostType><giftPackage>1,6</giftPackage><other>1,1,1</other></"
         "GameLevelData>"
         "<GameLevelData><id>2</id><type>99</type></GameLevelData><GameLevelData><id>3</id><type>1</type>",
         enemy(1, "<id>3</id><hp>40,60,90</hp><level>2,3</level>") + enemy(7, "<id>0</id>"));
    const LevelAttribute& now = *level.GetLevelAttribute();
    CHECK(now.skyHeight == 20);
    CHECK(now.lostType == std::vector{17, 20});
    CHECK(now.skillRange.empty());
    CHECK(level.waveDefendTutorialId() == 0);
    CHECK(level.waveStopDistance.size() == 2);
    // The second enemy belongs to level 7 and must not turn up here.
    REQUIRE(now.enemys.size() == 1);
    // The list 40, 60, 90 gives the hit points by wave; the first value is the plain one as well.
    CHECK(now.GetEnemyAttribute("StoneEnemy")->hitpoint == 40);
    CHECK(now.GetEnemyAttribute("StoneEnemy")->waveHp.back() == 90);
    // Type 99 is none that the game knows, so the whole level is left out, while the one after it
    // is still read.
    CHECK(!level.levelOf(2));
    CHECK(level.levelOf(3));
}
// White fog once made white shapes of all that stood before the night's sky.
TEST_CASE_FIXTURE(LevelFixture, "by night the fog is dark") {
    constexpr int SCROLLS_IN_THE_STORM = 36, SNOW = 4;
    // The id is one less than the number of the level, 35 for level 36.
    level.levelId = SCROLLS_IN_THE_STORM - 1;
    RunTheme::self->show(SNOW);
    CHECK(smoothfollow::self->curAttribute().fogColor.r < 0.3f);
}
// Walls and road flashed as the sun leapt to the other side.
TEST_CASE_FIXTURE(LevelFixture, "sun and haze change gradually on the way to another place") {
    constexpr int MEADOW = 1, MARKET = 2;
    RunTheme& theme = *RunTheme::self;
    const auto sun = [&] { return theme.node().componentBelow<Light>()->towards.x; };
    const auto haze = [&] { return theme.node().componentBelow<Haze>()->colour.b; };
    theme.show(MEADOW);
    const float sunBefore = sun(), hazeBefore = haze();
    theme.changeTo(MARKET);
    // Right after changeTo the light already has the values of the new place, and that is how the
    // test learns them. The first frame takes it back to nearly the old ones, and the sixty that
    // follow lead it over. Read after that frame, these would be the old values again.
    const float sunThere = sun(), hazeThere = haze();
    Stage::current().frame();
    CHECK(sun() == doctest::Approx(sunBefore).epsilon(0.1));
    CHECK(haze() == doctest::Approx(hazeBefore).epsilon(0.1));
    for (int i = 0; i < 60; ++i)
        Stage::current().frame();
    CHECK(sun() == doctest::Approx(sunThere));
    CHECK(haze() == doctest::Approx(hazeThere));
}

TEST_CASE_FIXTURE(LevelFixture,
                  "a level's own surroundings follow one another between its landmarks, and a level without any leaves each piece its own") {
    struct Case {
        std::vector<LevelLook> looks;
        std::vector<std::string> beside;
    };
    // With every = 2 the landmark stands at the first and the third piece, and the two sides take
    // turns between them. With every = 3 it stands at the first and the fourth; as no sides are
    // given, the pieces between keep their own.
    const Case cases[] = {
        {{{.level = 1, .landmark = "landmarks/springs", .every = 2, .sides = {"road/meadow/side_d", "road/meadow/side_b"}}},
         {"landmarks/springs", "road/meadow/side_d", "landmarks/springs", "road/meadow/side_b"}},
        {{{.level = 1, .landmark = "landmarks/springs", .every = 3}},
         {"landmarks/springs", "road/meadow/side_a", "road/meadow/side_a", "landmarks/springs"}},
        {{}, std::vector<std::string>(4, "road/meadow/side_a")},
    };
    for (const Case& c : cases) {
        RunTheme::self->looks = c.looks;
        begin("<type>2</type><target>900</target>");
        std::vector<std::string> seen;
        // A piece has both children but may show just one. If both were active, the list would
        // grow longer than the four names expected.
        for (const Ref<RoadUtil>& piece : MapManager::self->piecesOnHisWay())
            for (const char* name : {"side", "landmark"})
                if (const Node& node = *piece->node().child(name); node.active())
                    seen.push_back(node.component<Model>()->model);
        CHECK(seen == c.beside);
        hero.Restart();
    }
}
