/*
 * Checks the timed pickups of ItemsFactory: when UseItem accepts one, how its time runs down, and
 * what shows on the hero meanwhile. A kind runs as long as its value is above zero; one step takes
 * 0.02 s off it unless the run is paused or the super skill plays. The protection's model also
 * depends on WingControl, and the giant changes the hero's size, lane and collider.
 */
#include "game/runner/items/ItemsFactory.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/run/LevelManager.h"
#include "game/runner/Player.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

namespace {
struct ItemFixture : RunFixture {
    ItemsFactory& items = *ItemsFactory::factory;
    // Empties the slots of all kinds and puts one hidden node into that of the given type, so a
    // test can watch this model alone.
    Node& model(ItemType type) {
        items.models.assign(ItemsFactory::ITEM_COUNT, {});
        Node& shown = make("<node active='false'/>");
        items.models[std::size_t(type)] = &shown;
        return shown;
    }
};
}  // namespace

TEST_CASE_FIXTURE(ItemFixture, "starting what runs sets its time anew, also when that is shorter") {
    CHECK(items.UseItem(ITEM_PROTECT, 10));
    CHECK(GameDataManager::getVali(G_DataType::Last_Consume_Prop) == int(ITEM_PROTECT));
    CHECK(items.UseItem(ITEM_PROTECT, 3));
    // The new time replaces the old: 3, neither 10 nor 13.
    CHECK(items.GetItemValue(ITEM_PROTECT) == 3);
    CHECK(until([&] { return !items.IsItemInvisible(); }, 3.1f));
    CHECK(items.GetItemValue(ITEM_PROTECT) == 0);
}
TEST_CASE_FIXTURE(ItemFixture, "what may not start") {
    struct Case {
        const char* what;
        ItemType type;
        std::function<void()> begin;
    };
    // The cases share one run, and what one begins lasts into the next. The last therefore takes
    // back isCompleted, so that death alone is the reason for the refusal.
    const Case cases[] = {
        {"a kind without time", ITEM_ADDBLOOD, [] {}},
        {"a firecracker without a boss", ITEM_FIRECRACKER, [] {}},
        {"a magnet beside the magnet wing", ITEM_MAGNET, [&] { hero.wingControl->SetWingType(WING_MAGNET, 9); }},
        {"anything after the goal", ITEM_DOUBLECOIN, [] { LevelManager::self->isCompleted = true; }},
        {"anything after death", ITEM_DOUBLECOIN,
         [&] {
             LevelManager::self->isCompleted = false;
             hero.Dead(true);
         }},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        c.begin();
        CHECK(!items.UseItem(c.type, 5));
        // A refusal must not leave any time behind either.
        CHECK(!items.CheckAItemUsed(c.type));
    }
}
TEST_CASE_FIXTURE(ItemFixture, "times stand still while the run is paused or the super skill plays") {
    items.UseItem(ITEM_MAGNET, 5);
    screens.paused = true;
    step(50);
    screens.paused = false;
    hero.superSkillStatus = 2;
    step(50);
    // Two seconds have passed, one paused and one in the super skill, and none of it may be
    // missing.
    CHECK(items.GetItemValue(ITEM_MAGNET) == 5);
    hero.superSkillStatus = 0;
    step(50);
    CHECK(items.GetItemValue(ITEM_MAGNET) == doctest::Approx(4));
}
TEST_CASE_FIXTURE(ItemFixture, "its model shows while it runs; that of protection as long as the wing protects") {
    Node& shield = model(ITEM_PROTECT);
    items.UseItem(ITEM_PROTECT, 0.5f);
    step();
    CHECK(shield.active());
    hero.wingControl->SetWingType(WING_PROTECTED, 2);
    // After this second the pickup's half second is over, and the wing alone keeps the shield up.
    step(50);
    CHECK(!items.IsItemProtected());
    CHECK(shield.active());
    hero.wingControl->CloseWingEffect();
    step();
    CHECK(!shield.active());
}
TEST_CASE_FIXTURE(ItemFixture, "a giant stands on the middle lane, and becomes himself when his time is over") {
    // He leaves the middle lane first, so that the check of x below proves he was brought back.
    swipe(Gesture::left);
    step(3);
    REQUIRE(items.UseItem(ITEM_SHAPECHANGED, 1));
    items.StartChangeItemEffect(2, 4, {9, 22, -8});
    // Unlike protection, which can be started anew, a running transformation refuses a second one.
    CHECK(!items.UseItem(ITEM_SHAPECHANGED, 9));  // one transformation at a time
    CHECK(hero.m_playerContainer->localScale().x == 4);
    CHECK(!hero.playerCollider->active());
    hero.playerSpeed = 150;
    step(20);
    CHECK(at().x == doctest::Approx(0));
    CHECK(until([&] { return !items.CheckAItemUsed(ITEM_SHAPECHANGED); }, 1));
}
