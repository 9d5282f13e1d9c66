/*
 * Moves trigger volumes through a small world and compares who met whom, as text, after each step.
 * A Feeler writes every meeting into one shared story, and step() runs a frame, hands that story
 * over and empties it. Rays and a walking character are checked in the same world, by distances,
 * normals and heights.
 */
#include "engine/scene/Description.h"
#include "engine/scene/Layers.h"
#include "engine/scene/Templates.h"
#include "engine/world/CharacterController.h"
#include "engine/world/World.h"
#include <doctest/doctest.h>
#include <functional>
#include <utility>

// Tells whom its volumes met.
struct Feeler : Component {
    // Shared by all Feelers, so it also shows the order in which different nodes were told.
    static inline std::string story;
    // Called after the meeting has been written down, so a test can change the world while
    // meetings are still being told.
    std::function<void(Volume&)> onEntered;
    void tell(const char* what, Volume& other) { story += node().name + what + other.node().name + " "; }
    void volumeEntered(Volume& other) override {
        tell(">", other);
        if (onEntered)
            onEntered(other);
    }
    void volumeInside(Volume& other) override { tell("=", other); }
    void volumeLeft(Volume& other) override { tell("<", other); }
    static void describe(Description<Feeler>& d);
};
void Feeler::describe(Description<Feeler>& d) { d.plain(); }

struct WorldFixture {
    Stage stage;
    World world{stage};
    Templates templates{"/nowhere"};
    // The story is static and would carry over from the test before.
    WorldFixture() { Feeler::story.clear(); }
    Node& make(const std::string& xml) {
        // The text serves as its own name, so equal texts share one template and different ones
        // never clash.
        templates.load(xml, xml);
        REQUIRE(templates.has(xml));
        Node& node = *templates.copy(xml, stage.root());
        REQUIRE(templates.errors.empty());
        return node;
    }
    std::string step() {
        stage.frame(0.02);
        return std::exchange(Feeler::story, "");
    }
};

TEST_CASE_FIXTURE(WorldFixture, "volumes tell when they meet, while they do, and when they part") {
    // The hero reaches 2 to each side and the mark lies from 8 to 12. At 7 he covers 5 to 9 and
    // meets it. The next move takes him to 16, beyond the mark, but its way led through it, so
    // they part only one step later.
    Node& hero = make("<node name='hero' at='0 0 0'><BoxTrigger size='4 4 4' mover='true'/><Feeler/></node>");
    make("<node name='mark' at='0 0 10'><BoxTrigger size='4 4 4'/><Feeler/></node>");
    CHECK(step() == "");
    hero.move({0, 0, 7});
    CHECK(step() == "hero>mark mark>hero ");
    CHECK(step() == "hero=mark mark=hero ");
    hero.move({0, 0, 9});
    CHECK(step() == "hero=mark mark=hero ");  // it was on his way
    CHECK(step() == "hero<mark mark<hero ");
}
TEST_CASE_FIXTURE(WorldFixture, "a fast mover meets thin marks in the order of its way, but not after a jump") {
    Node& hero = make("<node name='hero'><SphereTrigger radius='2' mover='true'/><Feeler/></node>");
    // The far mark is made first, so the order in the story can only come from the way. The marks
    // are half a unit thick, and a move of 50 would miss them if only its end counted.
    make("<node name='far' at='0 0 30'><BoxTrigger size='9 9 0.5'/></node>");
    make("<node name='near' at='0 0 12'><BoxTrigger size='9 9 0.5'/></node>");
    step();
    hero.move({0, 0, 50});
    CHECK(step() == "hero>near hero>far ");
    // These two steps let the partings be told and dropped. The jump of 1000 then leads back
    // across both marks without touching either.
    step();
    step();
    hero.move({0, 0, -1000});
    CHECK(step() == "");
}
TEST_CASE_FIXTURE(WorldFixture, "what is switched on around somebody is entered; what is hidden while it is told stays silent") {
    Node& hero = make("<node name='hero'><BoxTrigger size='4 4 4' mover='true'/><Feeler/></node>");
    Node& a = make("<node name='a' active='false'><BoxTrigger size='9 9 9'/><Feeler/></node>");
    Node& b = make("<node name='b' active='false'><BoxTrigger size='9 9 9'/><Feeler/></node>");
    step();
    // Both boxes appear around the hero in the same step. When he is told of a, b is destroyed,
    // and nothing about b may follow, though a still gets its own message.
    hero.component<Feeler>()->onEntered = [&](Volume& other) {
        if (other.node().name == "a")
            b.destroy();
    };
    a.setActive(true);
    b.setActive(true);
    CHECK(step() == "hero>a a>hero ");
    a.setActive(false);
    CHECK(step() == "");  // nobody is told of a hidden one
}
TEST_CASE_FIXTURE(WorldFixture, "layers that don't meet notice nothing; a turned box is as large as it looks") {
    const int ghosts = Layers::add("Ghosts");
    Layers::setMeeting(ghosts, Layers::Default, false);
    Node& hero = make("<node name='hero' at='0 0 20'><SphereTrigger radius='1' mover='true'/><Feeler/></node>");
    make("<node name='ghost' layer='Ghosts'><BoxTrigger size='90 90 90'/></node>");
    // The turned wall fills a square of about 21.9 to each side if only its outer bounds count.
    // The points 0 0 20 and 15 0 15 lie within that square but off the wall, and only 15 0 -15 is
    // on it.
    make("<node name='wall' turn='0 45 0'><BoxTrigger size='60 4 2'/></node>");
    CHECK(step() == "");
    hero.setLocalPosition({15, 0, 15});
    CHECK(step() == "");  // the wall leads from ahead-left to behind-right
    hero.setLocalPosition({15, 0, -15});
    CHECK(step() == "hero>wall ");
}
TEST_CASE_FIXTURE(WorldFixture, "a ray finds the nearest volume of its layers and its normal") {
    make("<node name='ramp' turn='-30 0 0'><BoxTrigger size='20 2 40' solid='true'/></node>");
    make("<node name='cloud' at='0 20 0'><SphereTrigger radius='3'/></node>");
    step();
    RayHit hit;
    // The direction has length 2, yet the distance is in world units: from 40 down to the top of
    // the cloud at 20 + 3 is 17.
    REQUIRE(world.ray({0, 40, 0}, {0, -2, 0}, 50, ALL_LAYERS, hit));
    CHECK(hit.volume->node().name == "cloud");
    CHECK(hit.distance == doctest::Approx(17));
    // The last argument leaves only solid volumes, so the ray passes the cloud and finds the ramp.
    // Its slope of 30 degrees gives a normal with y = cos 30 = 0.866.
    REQUIRE(world.ray({0, 40, 0}, {0, -1, 0}, 50, ALL_LAYERS, hit, true));
    CHECK(hit.volume->node().name == "ramp");
    CHECK(hit.normal.y == doctest::Approx(0.866).epsilon(0.01));
    CHECK(hit.normal.z < 0);  // it rises ahead
    CHECK(!world.ray({0, 40, 0}, {0, -1, 0}, 10, ALL_LAYERS, hit));
}
TEST_CASE_FIXTURE(WorldFixture, "a walker follows the ground, climbs a ramp, stops at a wall and falls into a gap") {
    // Half the height equals the centre's y, so the feet are at the node's own position, and y = 0
    // means standing on the road, whose top is at 0.
    Node& hero = make("<node name='hero' at='0 0 5'><CharacterController radius='2' height='12' centre='0 6 0'/></node>");
    make("<node name='road' at='0 -1 50'><BoxTrigger size='40 2 100' solid='true'/></node>");
    make("<node name='ramp' at='0 0 60' turn='-10 0 0'><BoxTrigger size='40 2 30' solid='true'/></node>");
    Node& wall = make("<node name='wall' at='0 10 30'><BoxTrigger size='40 20 2' solid='true'/></node>");
    CharacterController& legs = *hero.component<CharacterController>();
    auto walk = [&](int steps) {
        float highest = 0;
        for (int i = 0; i < steps; ++i) {
            // The part downwards keeps the feet on the ground and makes him fall where there is
            // none.
            legs.move({0, -0.5f, 1});
            stage.frame(0.02);
            // Starts from 0, so the result shows climbing but never falling; the fall is checked
            // by the position at the end.
            highest = max(highest, hero.localPosition().y);
        }
        return highest;
    };
    step();
    CHECK(walk(40) == 0);
    // The wall's near side is at 29, and his radius of 2 stops him at 27, although 40 steps would
    // have led to 45.
    CHECK(hero.localPosition().z == doctest::Approx(27));
    CHECK(legs.grounded());
    wall.destroy();
    CHECK(walk(45) > 2);  // over the ramp
    CHECK(legs.grounded());
    walk(40);  // past the road's end
    CHECK(!legs.grounded());
    CHECK(hero.localPosition().y < -3);
}
