#include "game/runner/Player.h"
#include "game/runner/GameConfig.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/skills/SkillManager.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

// Four tests for four kinds of things: who mixes them up freezes the wrong ones.
TEST_CASE_FIXTURE(RunFixture, "each pause test sees the pauses that concern it") {
    struct Case {
        const char* what;
        std::function<void()> begin, end;
        bool world, timers, enemies, clips;
    };
    Stage& stage = scene.stage;
    const Case cases[] = {
        {"nothing", [] {}, [] {}, false, false, false, false},
        {"the screens", [&] { screens.paused = true; }, [&] { screens.paused = false; }, true, true, true, true},
        {"his death", [&] { hero.m_playerState = PlayerState::dead; }, [&] { hero.m_playerState = PlayerState::normal; }, true, true, false, false},
        {"the offer to revive", [&] { hero.isShowFail = screens.paused = true; }, [&] { hero.isShowFail = screens.paused = false; }, true, true, true,
         false},
        {"before the start", [&] { hero.m_playerState = PlayerState::pause; }, [&] { hero.m_playerState = PlayerState::normal; }, true, true, true,
         false},
        {"time stands", [&] { stage.timeScale = 0; }, [&] { stage.timeScale = 1; }, true, true, true, false},
        {"the super skill turns", [&] { hero.superSkillStatus = 1; }, [&] { hero.superSkillStatus = 0; }, true, false, false, false},
        {"it sweeps", [&] { hero.superSkillStatus = 2; }, [&] { hero.superSkillStatus = 0; }, false, false, false, false},
        {"the pet's blow is on its way", [&] { hero.skillManager->waitPlaySkill = true; }, [&] { hero.skillManager->waitPlaySkill = false; }, true,
         false, false, false},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        c.begin();
        CHECK(GameConfig::IsGamePause() == c.world);
        CHECK(hero.CheckGamePause() == c.timers);
        CHECK(hero.CheckGamePauseWithoutPlayerDead() == c.enemies);
        CHECK(hero.CheckGameUIPause() == c.clips);
        c.end();
    }
}
TEST_CASE_FIXTURE(RunFixture, "paused he stands, clip and all, and goes on from there") {
    step(10);
    screens.paused = true;
    step();
    const Vec3 before = at();
    swipe(Gesture::up);
    step(20);
    CHECK(at() == before);
    screens.paused = false;
    step(2);
    CHECK(at().z > before.z);
    CHECK(hero.modelControl->isPlaying("run1"));
}
TEST_CASE_FIXTURE(RunFixture, "a twentieth of his way is shown; the furthest point stays known") {
    const float from = at().z;
    step(100);
    CHECK(hero.attribute->RealDistance == doctest::Approx(at().z - from).epsilon(0.02));
    CHECK(hero.attribute->CurDistance() == doctest::Approx(hero.attribute->RealDistance / 20));
    CHECK(hero.CheckRealDistance());
}
TEST_CASE_FIXTURE(RunFixture, "who is held by a wall dies in the third step, if the road says so; who stands by himself never does") {
    struct Case {
        const char* what;
        bool canHit, wall, dies;
    };
    for (const Case& c :
         {Case{"free road", true, false, false}, Case{"a wall that may be run against", false, true, false}, Case{"a wall", true, true, true}}) {
        CAPTURE(c.what);
        hero.canHit = c.canHit;
        Ref<Node> wall;
        if (c.wall) {
            wall = &make("<node layer='Ground'><BoxTrigger size='200 60 4' solid='true'/></node>");
            wall->setLocalPosition({0, 30, at().z + 12});
        }
        step(8);
        CHECK((hero.m_playerState == PlayerState::dead) == c.dies);
        if (wall)
            wall->destroy();
    }
    hero.Revive();
    hero.canHit = hero.stopRunInBossLevel = true;
    step(20);
    CHECK(hero.m_playerState == PlayerState::normal);
}
TEST_CASE_FIXTURE(RunFixture, "a new run finds nothing of the old one") {
    swipe(Gesture::left);
    step(4);
    swipe(Gesture::up);
    step(3);
    hero.playTime = 1.3f;
    hero.speedMultiple = 2;
    hero.Restart();
    CHECK(hero.m_playerState == PlayerState::pause);
    CHECK(hero.isRestart);
    CHECK(hero.roadIndex == 1);
    CHECK(!hero.ShowShiftAnimation());
    CHECK(!hero.CheckShiftFinished());
    CHECK(hero.playTime == 1);
    CHECK(hero.speedMultiple == 1);
    const Vec3 before = at();
    swipe(Gesture::right);
    step(5);
    CHECK(at() == before);
    CHECK(hero.m_gestureId == Gesture::none);
}
