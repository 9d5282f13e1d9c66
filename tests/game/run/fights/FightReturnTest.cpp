#include "tests/game/enemies/EnemyFixture.h"

TEST_CASE_FIXTURE(EnemyFixture, "after a revival he hurries to the next enemies, and has his usual speed when they set out") {
    const struct {
        std::string what, type;
        int action;
        float EnemyBase::* from;
    } cases[] = {
        {"a plane that comes down as soon as it is shown", "plane", 2, &EnemyBase::activeDistance},
        {"a plane that circles until he is near", "plane", 3, &EnemyBase::moveDistance},
        {"a crow that waits until he is near", "crow", 4, &EnemyBase::moveDistance},
    };
    for (const auto& next : cases) {
        CAPTURE(next.what);
        const EnemyBase& enemy = place(next.type, next.action, 0, 1000);
        place("bomb", 0, 0, 700, 20);  // asks for no blow
        hero.returnsToFight = 1;
        step(30);
        CHECK(hero.speedMultiple > 4);
        REQUIRE(until([&] { return !hero.returnsToFight; }));
        CHECK(hero.speedMultiple == 1);
        CHECK(distance(enemy) > enemy.*next.from - 30);  // two of his fastest steps
        CHECK(distance(enemy) < enemy.*next.from + 60);
        GameConfig::DeleteAllEnemys(true);
    }
}
TEST_CASE_FIXTURE(EnemyFixture, "without any enemies ahead he keeps his speed") {
    hero.returnsToFight = 1;
    step(30);
    CHECK(hero.speedMultiple == 1);
}
TEST_CASE_FIXTURE(EnemyFixture, "he hurries through the gap behind the first enemy too, but not through a short one nor after the last one counted") {
    const struct {
        std::string what;
        int returns;
        float gap;
        bool hurries;
    } cases[] = {{"a long gap", 2, 500, true}, {"a short one", 2, 120, false}, {"a long one after the last", 1, 500, false}};
    for (const auto& next : cases) {
        CAPTURE(next.what);
        EnemyBase& first = place("crow", 4, 0, 700);
        place("crow", 4, 0, 700 + next.gap);
        hero.returnsToFight = next.returns;
        step(30);
        REQUIRE(until([&] { return hero.speedMultiple == 1; }));
        REQUIRE(strikeDown(first));
        CHECK(until([&] { return hero.speedMultiple > 2; }, 1) == next.hurries);
        GameConfig::DeleteAllEnemys(true);
        hero.speedMultiple = 1;
    }
}
