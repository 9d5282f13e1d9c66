#include "game/battle_screens/arena/PvpMainPanel.h"
#include "tests/game/shop/ShopFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(ShopFixture, "the arena's pages lead back to the hero screen") {
    PvpMainPanel::Show();
    press("熊猫团要等擂台开放");
    seconds(0.5);
    CHECK(tips() == "挑战熊猫团要等擂台开放;");
    press("btnBatchUp");
    CHECK(shown().starts_with("Arena04_FightPreparePanel"));
    back();
    press("btnBack");
    CHECK(shown().starts_with("RolePropertyPanel"));
}
