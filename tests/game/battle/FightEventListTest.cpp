#include "game/battle/rules/FightEventList.h"
#include <doctest/doctest.h>

using Events = std::vector<std::string>;

TEST_CASE("a skill enters behind the event in progress, unless that is the boss's") {
    struct Case {
        std::string head;
        int place;
    };
    const Case cases[] = {{"", 0}, {"Player0", 1}, {"UIUsePetSkill", 1}, {"BossAttack", -1}, {"BossTeachSkill", -1}, {"BossSkill_25", -1}};
    for (const Case& c : cases) {
        CAPTURE(c.head);
        FightEventList queue;
        if (!c.head.empty())
            queue.insert(c.head);
        CHECK(queue.placeForSkill() == c.place);
    }
}

TEST_CASE("a skill that ends during a hero's turn holds the boss back until that turn is over") {
    FightEventList queue;
    queue.insert("Player0");
    queue.insert("BossAttack");
    CHECK(queue.start() == "Player0");
    CHECK(queue.start() == "");
    queue.insert("UIUseRoleSkill1", queue.placeForSkill());

    queue.finish();  // the skill
    CHECK(queue.events() == Events{"UIUseRoleSkill1", "BossAttack"});
    CHECK(queue.start() == "UIUseRoleSkill1");
    queue.finish();  // the turn
    CHECK(queue.start() == "BossAttack");
}
