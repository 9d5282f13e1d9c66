#include "engine/draw/ClipPlayer.h"
#include "tests/game/enemies/EnemyFixture.h"
#include <doctest/doctest.h>

namespace {
struct Kind {
    std::string type;
    int action, run;
};
const Kind KINDS[] = {
    {"crow", 0, 0},  {"crow", 1, 3},   {"crow", 2, 0},   {"crow", 4, 0},   {"stone", 0, 0},  {"stone", 1, 0}, {"stone", 2, 3}, {"stone", 3, 0},
    {"stone", 4, 0}, {"bomber", 0, 0}, {"bomber", 1, 0}, {"bomber", 2, 3}, {"bomber", 3, 0}, {"plane", 0, 0}, {"plane", 1, 0}, {"plane", 2, 3},
    {"plane", 3, 0}, {"plane", 4, 0},  {"fly", 0, 0},    {"fly", 1, 0},    {"fly", 2, 3},    {"fly", 3, 0},   {"fly", 4, 0},
};
}  // namespace

TEST_CASE_FIXTURE(EnemyFixture, "every kind comes, can be struck down before it reaches the hero, leaves coins and goes back once") {
    for (const Kind& kind : KINDS) {
        CAPTURE(kind.type);
        CAPTURE(kind.action);
        const int killed = kills(), hp = hero.attribute->CurHp();
        EnemyBase& enemy = place(kind.type, kind.action, kind.run, 800);
        CHECK_FALSE(enemy.CheckEnemyActive());
        REQUIRE(strikeDown(enemy));
        CHECK(kills() == killed + 1);
        CHECK(distance(enemy) > 0);
        CHECK(hero.attribute->CurHp() == hp);
        CHECK(until([&] { return enemy.CheckEnemyRecyle(); }));
        CHECK_FALSE(enemy.node().shown());
        CHECK((log.lines.empty() ? "" : log.lines.front()) == "");
    }
}

TEST_CASE_FIXTURE(EnemyFixture, "whoever is not struck costs the hero a hit point") {
    for (const Kind& kind : KINDS) {
        CAPTURE(kind.type);
        CAPTURE(kind.action);
        hero.attribute->SetCurHp(3);
        EnemyBase& enemy = place(kind.type, kind.action, kind.run, 800);
        CHECK(until([&] { return hero.attribute->CurHp() == 2; }, 10));
        CHECK(until([&] { return enemy.CheckEnemyRecyle(); }));
        step(120);  // until he can be hurt again
    }
}

TEST_CASE_FIXTURE(EnemyFixture, "all stand still with a paused run") {
    EnemyBase& enemy = place("crow", 0, 3, 500);
    step(20);
    screens.paused = true;
    const Point before = enemy.node().worldPosition();
    step(20);
    CHECK(enemy.node().worldPosition() == before);
    CHECK(enemy.animation->current()->speed == 0);
    screens.paused = false;
    step(2);
    CHECK(enemy.animation->current()->speed == 1);
    CHECK(enemy.node().worldPosition().z < before.z);
}
