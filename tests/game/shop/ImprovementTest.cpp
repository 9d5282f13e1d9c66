#include "game/shop/Improvement.h"
#include "tests/game/boot/MenuFixture.h"
#include <doctest/doctest.h>

// The knight's first sword has a skill of its own, and its longer successor's cooldown was praised as a gain.
TEST_CASE_FIXTURE(MenuFixture, "an evolution compares cooldowns only where the skill stays the same") {
    const auto names = [](int weapon) {
        std::string all;
        for (const GainList::Gain& gain : Improvement::of(weapon).gains)
            all += std::string(gain.what) + " ";
        return all;
    };
    own(1100, 4);
    CHECK(names(1100) == "武器攻击 分数加成 技能冷却 ");
    own(1100, 5);
    CHECK(names(1100) == "武器攻击 分数加成 ");
    own(1101, 5);
    CHECK(names(1101) == "武器攻击 分数加成 技能冷却 ");
}
