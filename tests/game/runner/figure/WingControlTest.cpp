/*
 * Plays simulated runs and checks what a wing does to the hero's height, colliders, camera and
 * effects. A test starts a wing through SetWingType with an amount, lets time pass with step or
 * until, and reads the hero again. The rush spends its amount as distance run; other amounts are
 * spent here by ReduceWingValue, and at zero the kind falls back to WING_NONE. Being a giant,
 * which ItemsFactory times, switches the same colliders as the rush, so several tests let the two
 * overlap and end in either order.
 */
#include "game/runner/figure/WingControl.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/skills/SkillInfo.h"
#include "game/runner/skills/SuperSkill.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(RunFixture, "the rush carries him over everything, so far; then he lands safely") {
    WingControl& wing = *hero.wingControl;
    // Taken before the rush starts, because its amount of 300 is checked below as distance
    // covered.
    const float from = at().z;
    wing.SetWingType(WING_RUSH, 300);
    step();
    CHECK(hero.m_playerContainer->localPosition().y < wing.rushHeight / 2);  // He used to leap.
    // Compared exactly: the climb has to end on rushHeight itself, not merely come close to it.
    CHECK(until([&] { return hero.m_playerContainer->localPosition().y == wing.rushHeight; }, 0.5f));
    // The two colliders swap roles in flight: his own goes off and bossTarget goes on, until he
    // has landed.
    CHECK(!hero.playerCollider->active());
    CHECK(hero.bossTarget->active());
    // curSpeed is the way covered in one step of 0.02 s, so the speed per second is scaled down.
    CHECK(hero.curSpeed == doctest::Approx(wing.rushSpeed * 0.02f));
    CHECK(until([&] { return hero.modelControl->isPlaying("change_stay"); }));
    REQUIRE(until([&] { return !wing.CheckWingType(WING_RUSH); }));
    // The tolerance is relative: 5 percent of 300 lets him end about 15 too early or too late.
    CHECK(at().z - from == doctest::Approx(300).epsilon(0.05));
    CHECK(until([&] { return hero.m_playerContainer->localPosition().y == 0; }, 0.5f));
    CHECK(hero.playerCollider->active());
    CHECK(!hero.bossTarget->active());
    CHECK(hero.modelControl->ShowHurtEffect());
}
TEST_CASE_FIXTURE(RunFixture, "each wing shows what it does while it lasts") {
    WingControl& wing = *hero.wingControl;
    for (int kind = int(WING_PROTECTED); kind <= int(WING_REVIVE); ++kind) {
        CAPTURE(kind);
        // WING_NONE has no effect, so the list is shifted by one: WING_PROTECTED is kind 1 and
        // sits at index 0.
        const Node& effect = *wing.effect.at(std::size_t(kind - 1));
        wing.SetWingType(WingType(kind), 2);
        CHECK(effect.active());
        // Of the amount 2 the first call leaves 1, so the effect stays; the second leaves 0 and
        // ends it.
        wing.ReduceWingValue(1);
        CHECK(effect.active());
        wing.ReduceWingValue(1);
        CHECK(!effect.active());
        CHECK(wing.CheckWingType(WING_NONE));
    }
}
// He used to strike its pose in the air, in front of its words.
TEST_CASE_FIXTURE(RunFixture, "he lands although a super skill begins as his rush ends, but not in a pause") {
    // An amount far too large to be used up here, so that EndRush alone ends the flight.
    hero.wingControl->SetWingType(WING_RUSH, 9999);
    const auto height = [&] { return hero.m_playerContainer->localPosition().y; };
    REQUIRE(until([&] { return height() == hero.wingControl->rushHeight; }));
    hero.wingControl->EndRush();
    SuperSkill::self->RotateIn(-1);
    // Paused before a single step has passed since EndRush, so he must still hang at full height
    // after 20 steps.
    screens.paused = true;
    step(20);
    CHECK(height() == hero.wingControl->rushHeight);
    screens.paused = false;
    CHECK(until([&] { return height() == 0; }, 0.5f));
    // The super skill is still at status 1, which shows that he landed during it and not after it.
    CHECK(hero.superSkillStatus == 1);
}
TEST_CASE_FIXTURE(RunFixture, "the look of a rush can be taken back by itself") {
    WingControl& wing = *hero.wingControl;
    wing.SetWingType(WING_RUSH, 300);
    step(20);
    wing.ResetWingEffect(WING_RUSH);
    CHECK(until([&] { return hero.m_playerContainer->localPosition().y == 0; }, 0.5f));
    CHECK(hero.playerCollider->active());
    // No new SetWingType: this call alone has to lift him and switch his collider off again.
    wing.StartWingEffect(WING_RUSH);
    CHECK(until([&] { return hero.m_playerContainer->localPosition().y == wing.rushHeight; }, 0.5f));
    CHECK(!hero.playerCollider->active());
}
TEST_CASE_FIXTURE(RunFixture, "the shield of a pickup goes on when that of the wing is used up") {
    WingControl& wing = *hero.wingControl;
    wing.SetWingType(WING_PROTECTED, 1);
    // Set while the wing still protects. Both shields share effect 0, so using up the wing must
    // not hide it as long as the pickup has time.
    ItemsFactory::factory->SetItemValue(ITEM_PROTECT, 5);
    wing.ReduceWingValue(1);
    CHECK(wing.effect[0]->active());
}
TEST_CASE_FIXTURE(RunFixture, "a run that ends in the rush leaves nothing of it to the next") {
    hero.wingControl->SetWingType(WING_RUSH, 300);
    step(5);
    // No step follows, so SetModel itself must undo height, collider, effect and kind at once.
    hero.SetModel(0);
    CHECK(hero.wingControl->CheckWingType(WING_NONE));
    CHECK(!hero.wingControl->effect.at(2)->active());
    CHECK(hero.m_playerContainer->localPosition().y == 0);
    CHECK(hero.playerCollider->active());
    CHECK(!hero.modelControl->ShowHurtEffect());
}
// On a slow road he used to be a dot on the horizon.
TEST_CASE_FIXTURE(RunFixture, "the camera stays as near to him in his flight as on the ground") {
    hero.m_moveSpeed = 65;
    const auto behind = [&] { return hero.node().worldPosition().z - smoothfollow::self->node().worldPosition().z; };
    // Four seconds let the camera settle before the distance is measured, and the same again in
    // flight.
    step(200);
    const double running = behind();
    hero.wingControl->SetWingType(WING_RUSH, 9999);
    step(200);
    CHECK(behind() == doctest::Approx(running).epsilon(0.05));
}
// He used to fly on along the ground when his time as a giant was over, and to be a giant whom everything could hurt when the rush was.
TEST_CASE_FIXTURE(RunFixture, "a pickup that makes a giant of him ends neither his flight nor with it") {
    WingControl& wing = *hero.wingControl;
    const auto giant = [] { return ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED); };
    wing.SetWingType(WING_RUSH, 600);
    // Half a second as a giant ends well before the rush, so the flight must keep its height and
    // its switched-off collider.
    SkillInfo().OnStart(0.5f);
    REQUIRE(until([&] { return !giant(); }));
    CHECK(wing.CheckWingType(WING_RUSH));
    CHECK(until([&] { return hero.m_playerContainer->localPosition().y == wing.rushHeight; }, 0.5f));
    CHECK(!hero.playerCollider->active());
    // Now the other order: three seconds outlast what is left of the rush, and the collider has to
    // stay off for the giant's sake.
    SkillInfo().OnStart(3);
    REQUIRE(until([&] { return !wing.CheckWingType(WING_RUSH); }));
    CHECK(giant());
    CHECK(!hero.playerCollider->active());
    CHECK(hero.bossTarget->active());
    REQUIRE(until([&] { return !giant(); }));
    CHECK(hero.m_playerContainer->localPosition().y == 0);
    CHECK(hero.playerCollider->active());
}
TEST_CASE_FIXTURE(RunFixture, "a kind that names no wing does nothing") {
    hero.wingControl->SetWingType(WingType(9), 3);
    // Closing must also work when no wing is running.
    hero.wingControl->CloseWingEffect();
    CHECK(hero.wingControl->CheckWingType(WING_NONE));
}
// He used to fly past the boss who waited there, and hung before an empty road for ever.
TEST_CASE_FIXTURE(RunFixture, "no rush carries him past a stop") {
    hero.wingControl->SetWingType(WING_RUSH, 4000);
    step(5);
    hero.stopToFight();
    // Read right after the stop. Even one step of leftover rush would change z and fail the exact
    // comparison.
    const double stop = at().z;
    step(20);
    CHECK(at().z == stop);
    CHECK(hero.playerCollider->active());
}
