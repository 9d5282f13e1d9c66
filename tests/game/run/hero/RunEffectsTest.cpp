#include "game/run/hero/RunEffects.h"
#include "engine/draw/Particles.h"
#include "game/abilities/HitPointEffect.h"
#include "game/abilities/ModelControl.h"
#include "game/run/hero/Player.h"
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
