#include "game/events/rules/ActivityChristmasManager.h"
#include "tests/game/GameFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(GameFixture, "the money tree keeps its power, and finds its tools") {
    Node& tree = scene.make("tree");
    Ref<ActivityChristmasManager> manager = tree.add<ActivityChristmasManager>();
    manager->TreePowerStart = 12;
    tree.setActive(true);
    CHECK(ActivityChristmasManager::instance->nCurrTreePower() == 12);
    manager->setCurrTreePower(40);
    CHECK(manager->nCurrTreePower() == 40);
    manager->setCurrTreePower(2'000'000'000);  // A damaged save would bring as many shakes.
    CHECK(manager->nCurrTreePower() == manager->TreePowerMax);
    for (const int kind : {0, 1, 2, 3, 4})
        manager->AddTool(ETreeToolType(kind), kind + 1);
    CHECK(owned(1320) == 2);
    CHECK(owned(1321) == 3);
    CHECK(owned(1322) == 4);
    CHECK(!ActivityChristmasManager::isItemIDbeTool(1323));
}
