/*
 * Each case lays one moving or breaking thing ahead of the hero, lets the run go on, and checks
 * where the thing stands, what it costs him and whether it is fit for use again afterwards. Things
 * from the pool must end up parked, and things placed by hand are shown anew and have to start
 * over. The two tests that need several runs build a TrackFixture inside their loops, the others
 * inherit one.
 */
#include "engine/draw/ClipPlayer.h"
#include "game/basics/Scale.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/track/moving/BridgeTrigger.h"
#include "game/track/moving/SnowRotate.h"
#include "tests/game/track/TrackFixture.h"

TEST_CASE_FIXTURE(TrackFixture, "a snail sets out when the hero is near, is kicked away, and costs nothing") {
    Node& snail = lay("Snail", 400, -11, {.snailData = {250, 7}});
    REQUIRE(until([&] { return snail.worldPosition().x > -11; }));
    // The tolerance is relative, so anything from about 238 to 252 passes for a start distance of
    // 250.
    CHECK(ahead(snail) == doctest::Approx(245).epsilon(0.03));
    REQUIRE(until([&] { return snail.worldPosition().y > 20; }));
    CHECK(ahead(snail) > 0);
    CHECK(until([&] { return parked(snail); }, 1));
    CHECK(health() == 3);
}

TEST_CASE_FIXTURE(TrackFixture, "snowballs") {
    ObstructData record;
    // The balls' offset of 260 cancels the starter's -260, so both begin level with the slope, one
    // at x 0 and the other at x 12.
    record.snowBallData = {{0, 0, -260}, {{"snowball", {0, 0, 260}, {}, 50}, {"snowball", {12, 0, 260}, {}, 50}}};
    Node& slope = lay("snowmove", 400, 0, record);
    std::vector<Node*> balls;
    slope.eachBelow<SnowRotate>([&](SnowRotate& ball) { balls.push_back(&ball.node()); });
    REQUIRE(balls.size() == 2);
    SUBCASE("wait for the hero, hurt him in their lane, and go back when he has passed") {
        step(30);
        CHECK(balls[0]->localPosition().z == 0);
        REQUIRE(until([&] { return health() == 2; }));
        CHECK(ahead(slope) > 50);
        CHECK(until([&] { return parked(*balls[0]) && parked(*balls[1]); }, 1));
    }
    // It stayed on its starter's list, and was taken off the next road that had borrowed it.
    SUBCASE("one that a blow has burst is no longer its starter's") {
        CHECK(!strike(*balls[0], "skill_pet_attack").active());
        REQUIRE(parked(*balls[0]));
        // The pool has to hand out the very node that burst, or the checks below would prove
        // nothing about a borrowed ball.
        REQUIRE(&lay("snowball", 900) == balls[0]);
        ObjectPool::self->addObject(slope);
        // Giving the starter back may only take along the ball that is still its own. The burst
        // one now lies on the road at 900 and must stay there.
        CHECK(!parked(*balls[0]));
        CHECK(parked(*balls[1]));
    }
}

TEST_CASE_FIXTURE(TrackFixture, "a pail falls ever faster, lies well before the hero, then crackles; the next one does the same") {
    Node& drop = lay("wood_pail", 500);
    const Node& pail = *drop.child("pail");
    // The numbers are the health expected after each pass: one hit leaves 2, the second leaves 1.
    for (const int left : {2, 1}) {
        CHECK(!pail.active());
        REQUIRE(until([&] { return pail.active(); }));
        step(15);  // half of its time
        // A fall that gathers speed evenly covers a quarter of its way in half its time, so 45
        // fits a drop from 60, where a steady fall would be at 30.
        CHECK(pail.localPosition().y == doctest::Approx(45));
        REQUIRE(until([&] { return drop.child("sparks")->active(); }));
        CHECK(pail.localPosition().y == 0);
        CHECK(ahead(drop) > 150);
        runPast(drop);
        CHECK(health() == left);
        drop.move({0, 0, 600});
        showAnew(drop);
    }
}

TEST_CASE("a bridge breaks by its chance, and then has to be jumped") {
    // A broken bridge kills whoever doesn't jump. A shield keeps it whole even at a chance of 100,
    // so that hero passes without jumping.
    const struct {
        std::string what;
        int chance;
        bool shield, jumps, breaks, dies;
    } cases[] = {
        {"never", 0, false, false, false, false},
        {"always", 100, false, false, true, true},
        {"jumped", 100, false, true, true, false},
        {"not before a shield", 100, true, false, false, false},
    };
    for (const auto& c : cases) {
        CAPTURE(c.what);
        // A fresh run for each case keeps a death or a shield from reaching the next one.
        TrackFixture run;
        Node& bridge = run.make("<use template='world/plank_bridge' at='0 0 450'/>");
        bridge.componentBelow<BridgeTrigger>()->rate_percentage = c.chance;
        if (c.shield)
            ItemsFactory::factory->UseItem(ITEM_PROTECT, 10);
        REQUIRE(run.until([&] { return run.ahead(bridge) < 30; }));
        CHECK(bridge.child("broken")->active() == c.breaks);
        run.swipe(c.jumps ? Gesture::up : Gesture::none);
        run.runPast(bridge);
        CHECK(run.dead() == c.dies);
        run.showAnew(bridge);
        CHECK(bridge.child("whole")->active());
    }
}

TEST_CASE("a gap that has killed the hero carries him when he is revived, and kills the next one") {
    for (const std::string gap : {"plank_bridge", "obstacles/shaft"}) {
        CAPTURE(gap);
        TrackFixture run;
        Node& deadly = run.make("<use template='world/" + gap + "' at='0 0 450'/>");
        // The shaft may have no such trigger. Where there is one, full chance takes the luck out
        // of the test.
        if (const Ref<BridgeTrigger> bridge = deadly.componentBelow<BridgeTrigger>())
            bridge->rate_percentage = 100;
        run.runPast(deadly);
        REQUIRE(run.dead());
        REQUIRE(run.until([&] { return run.hero.isShowFail; }));
        run.hero.reviveTrans = deadly.worldPosition() + Vec3{0, 0, -235};  // as on the roads that have one
        run.hero.Revive();
        run.runPast(deadly);
        CHECK_FALSE(run.dead());

        // The protection after a revival must have run out first, or the second passage would
        // prove nothing.
        REQUIRE(run.until([&] { return run.hero.safeTime <= 0; }));
        deadly.move({0, 0, 1000});
        run.showAnew(deadly);
        run.runPast(deadly);
        CHECK(run.dead());
    }
}

TEST_CASE_FIXTURE(TrackFixture, "a toy plane takes off before the hero, and stands there again for the next one") {
    Node& glider = lay("glider", 200);
    const Node& plane = *glider.child("plane");
    step(20);
    CHECK(plane.localPosition() == Vec3{});
    runPast(glider);
    CHECK(plane.localPosition().y > 20);
    showAnew(glider);
    step(5);
    CHECK(plane.localPosition() == Vec3{});
}

TEST_CASE_FIXTURE(TrackFixture, "a pot breaks without harm, and goes back when it is left behind") {
    Node& pot = lay("pot", 60);
    runPast(pot);
    CHECK(pot.component<ClipPlayer>()->isPlaying("break"));
    CHECK(health() == 3);
    CHECK(until([&] { return parked(pot); }, 1));
    // A pot that is laid after the broken one was parked must stand whole, not go on with the
    // breaking clip.
    CHECK(lay("pot", 300).component<ClipPlayer>()->isPlaying("stand"));
}

// Nothing counted them, so every level of scrolls gave three stars.
TEST_CASE_FIXTURE(TrackFixture, "a scroll that is left behind counts as missed, one that is found doesn't") {
    lay("Scroll1", 40);
    // One lane aside, so the hero runs past this scroll and takes only the first.
    lay("Scroll1", 80, Scale::LANE);
    step(80);
    CHECK(hero.attribute->CollectItemCount() == 1);
    CHECK(hero.attribute->LostEnemy() == 1);
}
