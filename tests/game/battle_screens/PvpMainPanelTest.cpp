#include "game/battle_screens/arena/PvpMainPanel.h"
#include "tests/game/shop/ShopFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(ShopFixture, "the arena's pages lead back to the hero screen") {
    PvpMainPanel::Show();
    press("忍者岚");
    seconds(0.5);
    CHECK(tips() == "挑战忍者岚;");
    CHECK(shown().starts_with("Arena04_FightPreparePanel"));
    back();
    press("btnBatchUp");
    CHECK(shown().starts_with("Arena04_FightPreparePanel"));
    back();
    press("btnBack");
    CHECK(shown().starts_with("RolePropertyPanel"));
}
