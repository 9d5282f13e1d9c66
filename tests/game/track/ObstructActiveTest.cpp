/*
 * Rolling barrels are taken from the pool and set 400 ahead of the hero in a running level. The
 * tests follow one barrel until it is given back behind him, and listen to its sound while the run
 * is halted or the hero is dead.
 */
#include "engine/sound/AudioSource.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "tests/game/run/LevelFixture.h"

struct BarrelFixture : LevelFixture {
    BarrelFixture() { begin("<type>1</type><target>10000</target>"); }
    Node& roll(float x) {
        const Ref<Node> barrel = ObjectPool::self->getObject("rolling_barrel");
        REQUIRE(barrel);
        barrel->setParent(road);
        barrel->setLocalPosition({x, 0, at().z + 400});
        barrel->setLocalDegrees({0, 180, 0});
        barrel->setActive(true);
        return *barrel;
    }
};

TEST_CASE_FIXTURE(BarrelFixture,
                  "what rolls waits for the hero, comes down its lane, costs whoever stays there a hit point, and is given back behind him") {
    const int health = hero.attribute->CurHp();
    // At x 12 the barrel passes beside the hero, so its whole way can be watched without a hit.
    Node& aside = roll(12);
    const float start = aside.localPosition().z;
    step(10);
    CHECK(aside.localPosition().z == start);
    REQUIRE(until([&] { return at().z > aside.localPosition().z; }));
    // Being passed isn't enough: the barrel must have come towards him by itself.
    CHECK(aside.localPosition().z < start - 30);
    REQUIRE(until([&] { return !aside.active(); }));
    CHECK(hero.attribute->CurHp() == health);
    roll(0);
    CHECK(until([&] { return hero.attribute->CurHp() == health - 1; }));
}
TEST_CASE_FIXTURE(BarrelFixture, "what rolls rumbles only while it rolls: not in a pause, nor while a dead hero is offered a revival") {
    AudioSource& rumble = *roll(12).component<AudioSource>();
    REQUIRE(until([&] { return rumble.isPlaying(); }));
    screens.paused = true;
    step();
    CHECK(!rumble.isPlaying());
    screens.paused = false;
    step();
    CHECK(rumble.isPlaying());
    // The barrel is still on the road here, so only the hero's death can account for the silence.
    hero.Dead(true);
    step();
    CHECK(!rumble.isPlaying());
}
