#include "game/boot/drive/AutoPlay.h"
#include "engine/app/Scenes.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/basics/Constants.h"
#include "game/runner/Player.h"
#include "game/track/Hazard.h"
#include "tests/game/enemies/EnemyFixture.h"

// Kills whoever runs into it without the right move.
struct Bar : Hazard {
    int way = 0;  // a Hazard::Pass
    Pass pass() const override { return Pass(way); }
    void volumeEntered(Volume& other) override {
        const Player& hero = *Player::self;
        const bool passed = pass() == Pass::Jumping ? hero.doingJump : pass() == Pass::Sliding && hero.downLastTime > 0;
        if (other.node().tag == Constants::TAG_PLAYERCOLLIDER && !passed)
            Player::self->Dead(true);
    }
    static void describe(Description<Bar>& d);
};
void Bar::describe(Description<Bar>& d) { d.field("way", &Bar::way); }

TEST_CASE_FIXTURE(RunFixture, "who steers by himself passes a hundred rows, of which each lets him through") {
    scene.templates.load("bar", "<node layer='Track'><Bar/><BoxTrigger size='11 10 4' centre='0 5 0'/></node>");
    for (int row = 0; row < 100; ++row) {
        const int free = random.range(0, 3);
        for (int lane = 0; lane < 3; ++lane) {
            const int way = lane == free ? random.range(0, 3) : 0;
            if (way == 0 && lane == free)
                continue;  // nothing there
            const Ref<Node> bar = scene.templates.copy("bar", road, false);
            bar->component<Bar>()->way = way;
            bar->setLocalPosition({Scale::LANE * float(lane - 1), 0, 400 + 250 * float(row)});
            bar->setActive(true);
        }
    }
    road.add<AutoPlay>();
    hero.m_moveSpeed = 140;
    REQUIRE(until([&] { return at().z > 25500 || hero.m_playerState == PlayerState::dead; }, 200));
    CHECK(hero.m_playerState == PlayerState::normal);
}

TEST_CASE_FIXTURE(EnemyFixture, "a slow player notices a stone man late, but is ready for him once he has struck him") {
    Scenes scenes{road, road};
    AutoPlay::start({.strokesASecond = 10, .notices = 0.3});
    hero.isEnemyRoadTouchMode = true;
    const EnemyBase& enemy = place("stone", 0, 0, 200);
    for (const double late : {0.3, 0.0}) {
        CAPTURE(late);
        REQUIRE(until([&] { return bool(Swiped::nearest()); }));
        const double seen = scene.stage.gameTime;
        REQUIRE(until([&] { return enemy.CheckEnemyHurt() || enemy.CheckEnemyDead(); }));
        CHECK(scene.stage.gameTime - seen == doctest::Approx(late).epsilon(0.1));
    }
}
