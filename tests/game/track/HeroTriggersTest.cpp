#include "game/basics/Constants.h"
#include "game/basics/Pooled.h"
#include "game/runner/ObjectPool.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/track/ObstructManager.h"
#include "tests/game/run/RunFixture.h"
#include <doctest/doctest.h>

namespace {
struct TriggerFixture : RunFixture {
    // Something across the road that he reaches in a moment. A tag stands for a blow that strikes it.
    Node& lay(const std::string& component, const char* layer, float ahead = 30) {
        Node& node = make("<node layer='" + std::string(layer) + "'><Pooled/>" + component + "<BoxTrigger size='40 40 4'/></node>");
        node.setWorldPosition(hero.node().worldPosition() + Vec3{0, 0, ahead});
        return node;
    }
};
}  // namespace

TEST_CASE_FIXTURE(TriggerFixture, "what obstacles do to the hero, and how he gets by") {
    struct Case {
        std::string what, component, layer;
        int health;
        std::function<void()> begin;
        int left;
        bool dead;
    };
    const std::function<void()> nothing = [] {}, jump = [&] { swipe(Gesture::up); }, slide = [&] { swipe(Gesture::down); };
    const Case cases[] = {
        {"an obstacle costs one hit point", "<DeadTrigger/>", "Track", 2, nothing, 1, false},
        {"the last one kills", "<DeadTrigger/>", "Track", 1, nothing, 0, true},
        {"jumping is no way past it", "<DeadTrigger/>", "Track", 2, jump, 1, false},
        {"a rush feels nothing", "<DeadTrigger/>", "Track", 1, [&] { hero.wingControl->SetWingType(WING_RUSH, 999); }, 1, false},
        {"a high bar strikes who runs", "<SlideTrigger/>", "Track", 2, nothing, 1, false},
        {"he slides below it", "<SlideTrigger/>", "Track", 2, slide, 2, false},
        {"a place that hurts", "<HurtTrigger/>", "Marker", 2, nothing, 1, false},
        {"a gap kills at once", "<JumpTrigger/>", "Marker", 3, nothing, 3, true},
        {"he jumps it", "<JumpTrigger/>", "Marker", 3, jump, 3, false},
        {"a rush leads over it", "<JumpTrigger/>", "Marker", 3, [&] { hero.wingControl->SetWingType(WING_RUSH, 999); }, 3, false},
        {"a pit kills him in the air, too", "<FallTrigger/>", "Marker", 3, jump, 3, true},
        {"beside the road he falls", "<NaviJumpTrigger/>", "Marker", 3, nothing, 3, true},
        {"unless the road shows its safety", "<NaviJumpTrigger safe='.'/>", "Marker", 3, nothing, 3, false},
    };
    for (const Case& c : cases) {
        CAPTURE(c.what);
        hero.Init();
        hero.m_playerState = PlayerState::normal;
        hero.wingControl->CloseWingEffect();
        hero.modelControl->ResetPlayerHurt();
        hero.attribute->SetCurHp(c.health);
        Node& obstacle = lay(c.component, c.layer.c_str());
        c.begin();
        step(15);
        CHECK(hero.attribute->CurHp() == c.left);
        CHECK((hero.m_playerState == PlayerState::dead) == c.dead);
        obstacle.destroy();
    }
}
TEST_CASE_FIXTURE(TriggerFixture, "who is strong knocks obstacles away; a pet's blow is spent by one") {
    Node& obstacle = lay("<DeadTrigger/><ObstructManager/>", "Track", 200);
    Node& blow = make("<node><node layer='Skill' tag='skill_pet_attack'><BoxTrigger size='4 4 4' mover='true'/></node></node>");
    blow.setWorldPosition(obstacle.worldPosition());
    step(2);
    CHECK(!blow.active());
    const double from = obstacle.worldPosition().z;
    step(5);
    CHECK(obstacle.worldPosition().z > from + 50);
    CHECK(until([&] { return !obstacle.shown(); }, 1));  // the pool has it back, as large as it was
    CHECK(obstacle.component<Pooled>()->parked);
    CHECK(obstacle.localScale().x == 1);
    CHECK(hero.attribute->CurHp() == 3);
}
// The next road once laid it as small as it had become by then.
TEST_CASE_FIXTURE(TriggerFixture, "an obstacle that its road takes back in flight is as large as it was") {
    Node& obstacle = lay("<DeadTrigger/><ObstructManager/>", "Track", 200);
    obstacle.component<ObstructManager>()->OnStart();
    step(10);
    REQUIRE(obstacle.localScale().x < 0.9f);
    ObjectPool::self->addObject(obstacle);
    CHECK(obstacle.localScale().x == 1);
}
TEST_CASE_FIXTURE(TriggerFixture, "a giant throws aside what lies on any lane") {
    Node& obstacle = make("<node layer='Track' at='-12 0 100'><DeadTrigger/><ObstructManager/><BoxTrigger size='11 15 10'/></node>");
    ItemsFactory::factory->UseItem(ITEM_SHAPECHANGED, 5);
    ItemsFactory::factory->StartChangeItemEffect(0, 4, {9, 22, -8});
    hero.playerSpeed = 200;
    CHECK(until([&] { return !obstacle.active(); }, 2));
    CHECK(hero.attribute->CurHp() == 3);
}
TEST_CASE_FIXTURE(TriggerFixture, "a wall between lanes turns him back") {
    make("<node layer='Track' at='-8 0 20'><StopShiftTrigger/><BoxTrigger size='2 40 100'/></node>");
    swipe(Gesture::left);
    CHECK(until([&] { return at().x < -2; }, 1));
    CHECK(until([&] { return !hero.playerShift.showAnimation; }, 1));
    step(2);
    CHECK(at().x == doctest::Approx(0));
    CHECK(hero.roadIndex == 1);
}
TEST_CASE_FIXTURE(TriggerFixture, "what he passes alive counts as missed, once") {
    Node& passed = lay("<MissItem/>", "Default", 5);
    lay("<MissItem/>", "Default", 5000);
    CHECK(until([&] { return !passed.active(); }, 2));
    step(20);
    CHECK(hero.attribute->LostEnemy() == 1);
}
