#include "game/runner/RunEffects.h"
#include "engine/draw/Particles.h"
#include "engine/sound/AudioSource.h"
#include "game/runner/Player.h"
#include "game/runner/figure/HitPointEffect.h"
#include "game/runner/figure/ModelControl.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

struct EffectsFixture : RunFixture {
    bool plays(const char* effect) const {
        bool any = false;
        hero.node().child(std::string("haste/") + effect)->eachBelow<Particles>([&any](const Particles& particles) {
            any = any || particles.isPlaying();
        });
        return any;
    }
    bool sounds(const char* effect) const { return hero.node().child(std::string("haste/") + effect)->component<AudioSource>()->isPlaying(); }
};

TEST_CASE_FIXTURE(EffectsFixture, "his feet raise dust, a leap and a landing a cloud, a hit stars") {
    step(20);
    CHECK(plays("dust"));
    CHECK(!plays("leap"));
    swipe(Gesture::up);
    step(3);
    CHECK(plays("leap"));
    CHECK(!plays("land"));
    REQUIRE(until([&] { return !hero.doingJump; }));
    step();
    CHECK(plays("land"));
    CHECK(!plays("hurt"));
    hero.OnHurt(1);
    step();
    CHECK(plays("hurt"));
    step(60);
    hero.stopToFight();
    step(60);
    CHECK(!plays("dust"));
}
// A player's very first jump is one from a standstill, and whoever is in a hurry swipes before he has landed.
TEST_CASE_FIXTURE(EffectsFixture, "each jump is heard and raises dust, also one from a standstill and one right after another") {
    auto leaps = [&] {
        swipe(Gesture::up);
        REQUIRE(until([&] { return hero.jumpTime > 0 && hero.jumpTime < 0.1f; }, 1));
        step();
        return sounds("leap") && plays("leap");
    };
    hero.curSpeed = hero.m_moveSpeed = 0;
    CHECK(leaps());
    hero.m_moveSpeed = 150;
    REQUIRE(until([&] { return hero.jumpTime > 0.2f && at().y < 3; }, 2));
    REQUIRE(!sounds("land"));
    audio.pass(1);
    REQUIRE(!sounds("leap"));
    CHECK(leaps());
}
TEST_CASE_FIXTURE(EffectsFixture, "the last heart has a sound of its own") {
    step(20);
    hero.OnHurt(1);
    step();
    CHECK(sounds("hurt"));
    CHECK(!sounds("death"));
    step(200);
    audio.pass(4);
    hero.OnHurt(2);
    hero.Dead(true);
    step();
    CHECK(!sounds("hurt"));
    CHECK(sounds("death"));
    CHECK(plays("hurt"));  // its stars
}
TEST_CASE_FIXTURE(EffectsFixture, "the flash of a blow runs on with him, and goes when he dies") {
    auto flashes = [&] {
        std::vector<Ref<Node>> list;
        for (Node& node : scene.stage.root().children())
            if (node.name == "hit")
                list.push_back(&node);
        return list;
    };
    hero.attack();
    REQUIRE(until([&] { return !flashes().empty(); }, 1));
    const Ref<Node> flash = flashes()[0];
    step(3);
    CHECK(flash->worldPosition().z == doctest::Approx(double(at().z)).epsilon(0.02));
    CHECK(until([&] { return !flash; }, 2));
    hero.hitPoint->Create();
    hero.hitPoint->Create();
    CHECK(flashes().size() == 2);
    hero.Dead(true);
    step(2);
    CHECK(flashes().empty());
}
