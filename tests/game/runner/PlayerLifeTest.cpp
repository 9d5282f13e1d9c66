/*
 * Follows the hero through hits, deaths, revivals and the win. OnHurt tells whether a hit counted;
 * Dead starts a death that takes some steps, at the end of which he either comes back by himself
 * or the fake screens count an offer. Revive then puts him back on the road. The tests therefore
 * wait for screens.deaths, isShowFail or the player's state before they go on.
 */
#include "engine/world/SplinePath.h"
#include "game/run/LevelManager.h"
#include "game/run/road/RoadManager.h"
#include "game/runner/AirCross.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "tests/game/run/RunFixture.h"
#include <cmath>
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(RunFixture, "a hit costs hit points once; he blinks for two seconds, in which nothing hurts him") {
    CHECK(hero.OnHurt(1));
    CHECK(hero.attribute->CurHp() == 2);
    CHECK(!hero.OnHurt(1));
    // The two seconds end between 95 and 105 steps after the first hit.
    step(95);
    CHECK(!hero.OnHurt(1));
    step(10);
    CHECK(hero.OnHurt(5));
    CHECK(hero.attribute->CurHp() == 0);  // never below
}
TEST_CASE_FIXTURE(RunFixture, "who can't be hurt") {
    struct Case {
        const char* what;
        std::function<void()> begin;
    };
    // The cases share one hero and run in this order. Each switches off what protected him in the
    // case before, so that only its own reason can refuse the hit.
    const Case cases[] = {
        {"in a new start", [&] { hero.isRestart = true; }},
        {"when he has reached the goal",
         [&] {
             hero.isRestart = false;
             LevelManager::self->isCompleted = true;
         }},
        {"rushing",
         [&] {
             LevelManager::self->isCompleted = false;
             hero.wingControl->SetWingType(WING_RUSH, 999);
         }},
        {"transformed",
         [&] {
             hero.wingControl->CloseWingEffect();
             ItemsFactory::factory->SetItemValue(ITEM_SHAPECHANGED, 3);
         }},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        c.begin();
        CHECK(!hero.OnHurt(1));
    }
    CHECK(hero.attribute->CurHp() == 3);
}
TEST_CASE_FIXTURE(RunFixture, "protection takes one hit; a wing as many as it has") {
    ItemsFactory::factory->SetItemValue(ITEM_PROTECT, 10);
    CHECK(!hero.OnHurt(1));
    CHECK(!ItemsFactory::factory->IsItemProtected());
    // Ends the blinking. Otherwise it would refuse the next hit, and the wing would never be put
    // to the test.
    hero.modelControl->ResetPlayerHurt();
    hero.wingControl->SetWingType(WING_PROTECTED, 2);
    for (int hit = 0; hit < 3; ++hit) {
        // A wing of 2 takes hits 0 and 1; hit 2 gets through and brings him from 3 to 2.
        CHECK(hero.OnHurt(1) == (hit == 2));
        hero.modelControl->ResetPlayerHurt();
    }
    CHECK(hero.attribute->CurHp() == 2);
}
TEST_CASE_FIXTURE(RunFixture, "he dies once, the screens offer him a life, and he goes on from the last checkpoint") {
    step(50);
    swipe(Gesture::right);
    step(15);
    hero.attribute->SetCurHp(0);
    hero.Dead(true);
    hero.Dead(true);
    REQUIRE(until([&] { return screens.deaths > 0; }));
    const Vec3 fell = at();
    // Time enough for a second offer, or for a body that slides on, to show itself.
    step(50);
    CHECK(screens.deaths == 1);
    CHECK(at() == fell);
    const Node& camera = smoothfollow::self->node();
    // Taken before the revival: the camera has to leap along with him and keep this distance and
    // direction.
    const Vec3 behind = hero.node().worldPosition() - camera.worldPosition();
    hero.Revive();
    // He has passed no checkpoint yet, so the last one is the start of the run, on the middle
    // lane.
    CHECK(at() == Vec3{});
    CHECK(length(hero.node().worldPosition() - camera.worldPosition() - behind) == doctest::Approx(0));  // no way back through the picture
    CHECK(hero.attribute->CurHp() == 3);
    CHECK(hero.safeTime == 2);
    step(10);
    CHECK(at().z > 0);
    CHECK(!hero.OnHurt(1));  // he blinks
}
TEST_CASE_FIXTURE(RunFixture, "where he revives where he fell, he does so on the middle lane") {
    RoadManager::self->isReviveInOldPos = true;
    swipe(Gesture::left);
    step(30);
    // Noted before he dies; the revival must give back exactly this place along the road, and only
    // the lane changes.
    const float fell = at().z;
    hero.Dead(true);
    REQUIRE(until([&] { return screens.deaths > 0; }));
    hero.Revive();
    CHECK(at().z == fell);
    CHECK(at().x == doctest::Approx(0));
    CHECK(hero.roadIndex == 1);
}
TEST_CASE_FIXTURE(RunFixture, "a wing of revival and protected roads bring him back without an offer") {
    hero.wingControl->SetWingType(WING_REVIVE, 2);
    for (int death = 0; death < 3; ++death) {
        hero.Dead(true);
        // Ends with either outcome, so that the check below can tell them apart: no offer at
        // deaths 0 and 1, which the wing pays for, and one at death 2.
        REQUIRE(until([&] { return hero.m_playerState == PlayerState::normal || screens.deaths > 0; }));
        CHECK(screens.deaths == int(death == 2));
    }
    hero.Revive();
    RoadManager::self->isPlayerProtect = true;
    hero.Dead(false);
    REQUIRE(until([&] { return hero.m_playerState == PlayerState::normal; }));
    // Still the one offer from the loop above.
    CHECK(screens.deaths == 1);
}
TEST_CASE_FIXTURE(RunFixture, "a new run forgets a death under way") {
    hero.Dead(true);
    step(5);
    hero.Restart();
    // Long enough for the old death to run to its end and make its offer, if the restart had left
    // it going.
    step(150);
    CHECK(screens.deaths == 0);
    CHECK(hero.m_playerState == PlayerState::pause);
}
TEST_CASE_FIXTURE(RunFixture, "the win is told once, when his clip has ended") {
    hero.isShowWinCamera = true;
    hero.modelControl->PlayWin();
    step(50);
    CHECK(screens.wins == 0);
    REQUIRE(until([&] { return screens.wins > 0; }));
    step(20);
    // Asks for the win directly once more, after it has been told.
    hero.SetGameSuccess();
    CHECK(screens.wins == 1);
}
// The push over a cliff once stayed with him, and drove him into the road at every later death.
TEST_CASE_FIXTURE(RunFixture, "each death pushes him in its own way") {
    // The first death is the one with a push downwards. The next must begin with no force at all,
    // which shows that nothing of the first is left, and the last pushes him backwards.
    make("<node layer='Marker' at='0 0 60'><NaviJumpTrigger/><BoxTrigger size='60 40 4'/></node>");
    REQUIRE(until([&] { return hero.isShowFail; }));
    CHECK(hero.deathForce.y < 0);
    hero.Revive();
    hero.Dead(false);
    CHECK(hero.deathForce == Vec3{});
    REQUIRE(until([&] { return hero.isShowFail; }));
    hero.Revive();
    hero.Dead(true);
    CHECK(hero.deathForce.z < 0);
}
// He used to hang where the springboard had thrown him, and to come back in the air.
TEST_CASE_FIXTURE(RunFixture, "who dies in the air falls to the road, and comes back on his feet") {
    struct Case {
        const char* what;
        std::function<void()> rise;
    };
    // The three ways up differ in what moves him: his own jump, the flight of AirCross, and a jump
    // while a spline leads him along.
    const Case cases[] = {
        {"in a jump", [&] { swipe(Gesture::up); }},
        {"in a flight",
         [&] {
             hero.airCross->SetStartPosition(hero.node().worldPosition());
             hero.airCross->SetTime(2);
             hero.airCross->SetAttribute(60, -60, 150, {}, {});
         }},
        {"in a jump on a spline",
         [&] {
             hero.EnterNavi(true, make("<node><SplinePath duration='4'/><node/><node at='0 0 600'/></node>").component<SplinePath>(), 20);
             swipe(Gesture::up);
         }},
    };
    const auto cameraLooks = [] { return smoothfollow::self->node().ahead().y; };
    step(50);
    for (const Case& c : cases) {
        CAPTURE(c.what);
        // Without this the wait for an offer would end at once in the second and third case, on
        // the count of the case before.
        screens.deaths = 0;
        const float before = cameraLooks();
        c.rise();
        step(15);
        // Makes sure that he really dies in the air; from the ground the rest would hold by
        // itself.
        REQUIRE(at().y > 10);
        hero.Dead(true);
        REQUIRE(until([&] { return screens.deaths > 0; }));
        CHECK(at().y == doctest::Approx(0));
        hero.Revive();
        // Watches every step after the revival, as a short leap of the hero or a swing of the
        // camera would be over by the last one.
        for (int steps = 0; steps < 20; ++steps) {
            step();
            CHECK(at().y < 1);
            CHECK(std::abs(cameraLooks() - before) < 0.1f);  // it doesn't look for him in the air
        }
    }
}
