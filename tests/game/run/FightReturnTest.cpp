/*
 * Puts an enemy far ahead of a hero who has just come back, and checks that he hurries until the
 * enemy is about to act. The distance at which that happens lies in a different field for each
 * kind of action, so a case names the field by a pointer to member.
 */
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
        hero.returnsToFight = true;
        step(30);
        CHECK(hero.speedMultiple > 4);
        REQUIRE(until([&] { return !hero.returnsToFight; }));
        CHECK(hero.speedMultiple == 1);
        CHECK(distance(enemy) > enemy.*next.from - 30);  // two of his fastest steps
        CHECK(distance(enemy) < enemy.*next.from + 60);
        // Otherwise the next case would find this one's enemies on the road.
        GameConfig::DeleteAllEnemys(true);
    }
}
TEST_CASE_FIXTURE(EnemyFixture, "without any enemies ahead he keeps his speed") {
    hero.returnsToFight = true;
    step(30);
    CHECK(hero.speedMultiple == 1);
}
