/*
 * Plays the first level of a newcomer on a special piece of road that holds the four lessons. At
 * each lesson the hero stops, waits for the right move and runs on. When the last is behind him
 * the protection ends and he still has his three hit points, and a new opening goes without it.
 */
#include "game/run/lessons/TutorialManager.h"
#include "game/run/road/RoadManager.h"
#include "game/runner/ObstructTutorial.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "tests/game/run/LevelFixture.h"

static const std::string FIRST_ROAD = "<type>2</type><target>900</target><moveSpeed>130</moveSpeed>";

TEST_CASE_FIXTURE(LevelFixture, "a newcomer is taught the four moves one after the other, unhurt, and never again") {
    layRoad("<map type='special' mapID='100'/><map obstacleID='0'/>");
    newcomer = true;
    // LevelFixture::open clears this flag unless newcomer is true, so both are needed before the
    // level begins.
    ObjectPool::self->isLevelTutoral = true;  // as the loader finds it on the first level
    begin(FIRST_ROAD);
    const struct {
        const char* name;
        TutorialType type;
        Gesture move;
    } lessons[] = {
        {"left", TutorialType::TYPE_PLAYER_LEFT, Gesture::left},
        {"right", TutorialType::TYPE_PLAYER_RIGHT, Gesture::right},
        {"up", TutorialType::TYPE_PLAYER_UP, Gesture::up},
        {"down", TutorialType::TYPE_PLAYER_DOWN, Gesture::down},
    };
    for (const auto& lesson : lessons) {
        CAPTURE(lesson.name);
        REQUIRE(until([&] { return hero.curSpeed == 0; }, 10));
        REQUIRE(hero.tutorialManager->IsTutorial(lesson.type));
        step(50);  // he waits as long as it takes
        // The swipe alone doesn't count as learnt; the input reports the move here first.
        hero.tutorialManager->AddTutorialType(lesson.type);
        swipe(lesson.move);
        step(25);
        CHECK(hero.curSpeed > 0);
    }
    REQUIRE(until([&] { return !RoadManager::self->isPlayerProtect; }, 5));
    CHECK(hero.attribute->CurHp() == 3);
    CHECK(hero.m_playerState == PlayerState::normal);

    hero.Restart();
    open(FIRST_ROAD);
    CHECK(!RoadManager::self->isPlayerProtect);
}
