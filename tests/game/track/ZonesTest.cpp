#include "engine/draw/Camera.h"
#include "engine/draw/Particles.h"
#include "engine/world/SplinePath.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/track/zones/TeamTrigger.h"
#include "tests/game/track/TrackFixture.h"

namespace {
struct Zones : TrackFixture {
    // A straight spline that forks from 200 to 300 ahead; the left branch leads 100 aside.
    void layFork(const std::string& more = "") {
        make("<node at='0 0 " + std::to_string(at().z + 20)
             + "'>"
               "<node layer='Marker'><CanHitTrigger autoNavigation='true' spline='/right'/><BoxTrigger size='60 80 4'/></node>"
               "<node name='right'><SplinePath duration='6'/><node/><node at='0 0 900'/></node>"
               "<node name='left'><SplinePath duration='4'/><node at='0 0 310'/><node at='-100 0 900'/></node>"
               "<node layer='Marker' at='0 0 250'><ChooseRoadTrigger leftSpline='/left' rightSpline='/right'/><BoxTrigger size='60 80 100'/></node>"
             + more + "</node>");
    }
    void steer(const std::string& sides) {
        for (const char side : sides) {
            hero.SetChooseRoad(side == 'l' ? ChooseRoad::left : ChooseRoad::right);
            swipe(side == 'l' ? Gesture::left : Gesture::right);
            step(13);
        }
    }
};
}  // namespace

TEST_CASE("which way the hero goes at a fork") {
    const struct {
        std::string what, before, inside, branch;
    } cases[] = {
        {"the left lane leads left", "l", "", "left"},
        {"the right lane leads right", "r", "", "right"},
        {"a swipe counts more than his lane", "r", "l", "left"},
        {"the last swipe counts", "", "lr", "right"},
    };
    for (const auto& c : cases) {
        CAPTURE(c.what);
        Zones run;
        run.layFork();
        run.steer(c.before);
        REQUIRE(run.until([&] { return run.at().z > 230; }));
        run.steer(c.inside);
        REQUIRE(run.until([&] { return run.at().z > 400; }));
        CHECK(run.hero.naviSpline->node().name == c.branch);
        CHECK(smoothfollow::self->targetShift == (c.branch == "left" ? 40 : -40));
    }
}

TEST_CASE_FIXTURE(Zones, "zones on a spline set his pace, swing the camera, and let him run free again") {
    layFork("<node layer='Marker' at='0 0 50'><SplineAcceleration acceleration='1.6' canJump='false'/><AroundController height='5'/>"
            "<BoxTrigger size='60 80 4'/></node>"
            "<node layer='Marker' at='0 0 150'><CanHitTrigger canHit='true'/><BoxTrigger size='60 80 4'/></node>");
    REQUIRE(until([&] { return at().z > 45; }));
    const float usual = hero.curSpeed;
    REQUIRE(until([&] { return at().z > 100; }));
    CHECK(hero.curSpeed == doctest::Approx(2 * usual).epsilon(0.02));
    swipe(Gesture::up);
    step(2);
    CHECK(!hero.doingJump);
    CHECK(smoothfollow::self->targetShift == -80);
    REQUIRE(until([&] { return !hero.autoNavigation; }));
    CHECK(hero.canHit);
    step(10);
    CHECK(!dead());
}

TEST_CASE_FIXTURE(Zones, "fog hides the sky from where it begins to where it ends") {
    const Camera& camera = *smoothfollow::self->startCamera;
    runPast(lay("fog_begins", 30));
    CHECK(hero.isFogMode);
    CHECK(camera.clear == Camera::Clear::Colour);
    runPast(lay("fog_ends", 30));
    CHECK(!hero.isFogMode);
    CHECK(camera.clear == Camera::Clear::Sky);
}

TEST_CASE_FIXTURE(Zones, "an effect waits for the hero, and plays once") {
    Node& zone =
        make("<node layer='Marker' at='0 0 60'><MapParticleTrigger particle='.'/><Particles playsOnShow='false' duration='0.3' life='0.2 0.2'/>"
             "<BoxTrigger size='60 80 4'/></node>");
    const Particles& effect = *zone.component<Particles>();
    step(5);
    CHECK(!effect.isPlaying());
    runPast(zone);
    CHECK(effect.isPlaying());
    CHECK(until([&] { return !effect.isPlaying(); }, 1));
}

TEST_CASE_FIXTURE(TrackFixture, "a team runs off ahead of the hero, and goes home when it is out of his sight") {
    Node& home = make("<node><TeamTrigger heroPoint='a b' members='one two' startSpeed='300' accelerate='400'/><node name='a' at='-9 0 50'/>"
                      "<node name='b' at='9 0 50'/><node name='one' active='false'/><node name='two' active='false'/></node>");
    TeamTrigger& team = *home.component<TeamTrigger>();
    const Ref<Node> members[] = {home.child("one"), home.child("two")};
    home.send("Active");
    step(24);
    CHECK(members[1]->worldPosition().z == doctest::Approx(50 + 150 + 50).epsilon(0.06));
    REQUIRE(until([&] { return !members[0]->active(); }));
    CHECK(members[1]->parent().get() == &home);
    CHECK_FALSE(team.heroTeam[0]);
}
