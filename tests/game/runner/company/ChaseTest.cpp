#include "game/runner/company/Chase.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/track/chase/ChaseTrigger.h"
#include "tests/game/run/RunFixture.h"

namespace {
struct Chased : RunFixture {
    Chase& thief = *make("<use template='world/bosses/Chase'/>").component<Chase>();
    Chased() {
        hero.chase = &thief;
        hero.m_moveSpeed = 160;
        thief.Init();
        thief.SetStartPosition();
    }
    Point place() const { return thief.node().worldPosition(); }
    double lead() const { return place().z - at().z; }
    Node& lay(const std::string& name, float x = 0) {
        Node& thing = make("<use template='world/" + name + "'/>");
        thing.setWorldPosition({x, 0, place().z + 30});
        return thing;
    }
};
}  // namespace

TEST_CASE_FIXTURE(Chased, "the thief gets away before he is caught, and counts once") {
    CHECK(until([&] { return lead() > 165; }));
    CHECK(until([&] { return lead() < 95; }, 15));
    CHECK(until([&] { return lead() > 155; }, 15));
    CHECK(until([&] { return !thief.node().active(); }, 60));
    step(10);
    CHECK(hero.attribute->ChaseCount == 1);
}

TEST_CASE_FIXTURE(Chased, "marks lead the thief, and not the hero") {
    lay("bosses/chase_road").component<ChaseTrigger>()->roadIndex = 0;
    step(50);
    CHECK(place().x == doctest::Approx(-12).epsilon(0.01));
    lay("bosses/chase_road").component<ChaseTrigger>()->roadIndex = 2;
    step(50);
    CHECK(place().x == doctest::Approx(12).epsilon(0.01));
    lay("bosses/chase_jump").move({0, 0, 48});  // its volume lies before it
    CHECK(until([&] { return place().y > 17; }, 1));
    CHECK(until([&] { return place().y < 1; }, 1));
    CHECK_FALSE(until([&] { return hero.doingJump || hero.roadIndex != 1; }, 2));
}

TEST_CASE_FIXTURE(Chased, "springboards throw the thief, and plates speed him up") {
    thief.ChaseRoadEvent(2);
    step(40);
    lay("obstacles/tantiao", 12);
    CHECK(until([&] { return place().y > 35; }, 2));
    CHECK(until([&] { return !thief.isFlyStop; }, 2));
    CHECK(place().x == doctest::Approx(12).epsilon(0.01));
    lay("obstacles/speed_plate", 12);
    CHECK(until([&] { return thief.chaseAccelerate.CheckEffect(); }, 1));
}

TEST_CASE_FIXTURE(RunFixture, "a part on a spring follows its target, and never hangs farther than its limit") {
    Node& rig = make("<node><node name='knot'/><node name='part'><PushedBody gravity='0'/><SpringChain target='/knot' maxDistance='5' "
                     "restLength='2'/></node></node>");
    Node &knot = *rig.child("knot"), &part = *rig.child("part");
    knot.move({100, 0, 0});
    step();
    CHECK(length(part.worldPosition() - knot.worldPosition()) <= 5.01f);
    CHECK(until([&] { return length(part.worldPosition() - knot.worldPosition()) < 3; }));
}
