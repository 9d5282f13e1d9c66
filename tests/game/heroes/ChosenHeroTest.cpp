/*
 * Checks that the kept choice follows ownership: a hero who isn't owned doesn't replace it, and
 * when the chosen one is lost, the first takes his place.
 */
#include "game/heroes/rules/ChosenHero.h"
#include "game/core/ItemManager.h"
#include "tests/game/heroes/HeroFixture.h"
#include <doctest/doctest.h>

TEST_CASE_FIXTURE(HeroFixture, "only a hero who is owned stays chosen") {
    ItemManager& items = ItemManager::current();
    items.AddItem(ItemID::Role2, 1);
    ChosenHero::keep(HeroId(ItemID::Role2));
    ChosenHero::keep(HeroId(ItemID::Role3));  // The player only looks at her.
    CHECK(ChosenHero::kept().value == ItemID::Role2);

    items.UseItem(ItemID::Role2, 1);
    CHECK(ChosenHero::kept().value == ItemID::Role1);
}
