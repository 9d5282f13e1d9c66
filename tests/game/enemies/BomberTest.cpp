/*
 * A trigger is put in front of the running hero, calls a bomber, and the bombs it drops are
 * followed until they hit or are gone. BomberFixture creates the trigger from a description of the
 * drops and collects the bombs that exist at the moment. The tests then check the lanes, the
 * damage, the log and the meeting of a bomb with a pet's shot.
 */
#include "game/enemies/BigPlane.h"
#include "game/enemies/BombAir.h"
#include "game/enemies/CreatePlaneTrigger.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/skills/SkillManager.h"
#include "tests/game/enemies/EnemyFixture.h"
#include <cmath>
#include <set>

namespace {
struct BomberFixture : EnemyFixture {
    // The marker lies 30 ahead and is 60 wide, so it is met in whichever lane the hero runs. The
    // test stops here if no plane appears, as nothing after that would make sense.
    Ref<BigPlane> call(const std::string& drops) {
        Node& marker =
            make("<node layer='Marker'><CreatePlaneTrigger>" + drops + "</CreatePlaneTrigger><BoxTrigger size='60 80 4' centre='0 30 0'/></node>");
        marker.setWorldPosition({0, 0, at().z + 30});
        REQUIRE(until([&] { return bool(GameControl::self->items->componentBelow<BigPlane>()); }, 2));
        return GameControl::self->items->componentBelow<BigPlane>();
    }
    // Bombs come and go between steps, so the list is made anew for each look and its pointers are
    // not kept.
    std::vector<BombAir*> bombs() {
        std::vector<BombAir*> found;
        GameControl::self->items->eachBelow<BombAir>([&](BombAir& bomb) { found.push_back(&bomb); }, false);
        return found;
    }
};
}  // namespace

TEST_CASE_FIXTURE(BomberFixture, "a bomber drops onto the lanes it was told, and who stays in one is hurt") {
    for (const int lane : {0, 1}) {
        CAPTURE(lane);
        hero.attribute->SetCurHp(3);
        const Ref<BigPlane> plane = call("<drop roadIndex='0 2'><range min='2' max='3'/></drop>");
        REQUIRE(until([&] { return bombs().size() == 2; }, 10));
        // In the first round the hero moves to the left lane, under a bomb, and loses one of his 3
        // points. In the second he stays in the middle, between the bombs at -12 and 12, and keeps
        // them all.
        hero.SetGestureId(lane == 0 ? Gesture::left : Gesture::none);
        step(60);
        std::set<int> places;
        for (const BombAir* bomb : bombs())
            places.insert(int(std::lround(bomb->node().worldPosition().x)));
        CHECK(places == std::set<int>{-12, 12});
        CHECK(until([&] { return bombs().empty(); }, 10));
        CHECK(hero.attribute->CurHp() == (lane == 0 ? 2 : 3));
        // The plane must be gone and the hero back in the middle before the next round starts from
        // the same situation.
        CHECK(until([&] { return !plane->node().shown(); }, 20));
        hero.SetGestureId(lane == 0 ? Gesture::right : Gesture::none);
        step(60);
    }
}
TEST_CASE_FIXTURE(BomberFixture, "a drop with fewer lanes than bombs is left out, and told") {
    call("<drop roadIndex='0'><range min='2' max='2'/></drop><drop><range min='3' max='3'/></drop>");
    // The first drop wants two bombs for a single lane and falls away whole, not even one bomb of
    // it is dropped. The three bombs come from the second drop, which names no lanes.
    REQUIRE(until([&] { return bombs().size() == 3; }, 10));
    CHECK(log.lines == std::vector<std::string>{"Create bomb error!"});
    log.lines.clear();
}
// The bomb used to hide the fireball's collider, which nothing showed again: that pooled fireball stayed harmless.
TEST_CASE_FIXTURE(BomberFixture, "a pet's shot that hits a bomb is spent, and is whole the next time it is shown") {
    call("<drop roadIndex='0'><range min='1' max='1'/></drop>");
    // The bomb alone isn't enough: its trigger is shown separately, and the shot is to meet it
    // only then.
    REQUIRE(until([&] { return bombs().size() == 1 && bombs()[0]->node().child("trigger")->shown(); }, 10));
    Node& shot = make("<node><node name='blow' layer='Skill' tag='skill_pet_attack'><BoxTrigger size='10 200 60' mover='true'/></node></node>");
    shot.setWorldPosition(bombs()[0]->node().worldPosition());
    hero.skillManager->waitPlaySkill = true;  // a pet shoots only in its skill
    REQUIRE(until([&] { return !shot.child("blow")->shown(); }, 1));
    // The shot is moved far aside before it is shown again, or it could hit the bomb at once and
    // be spent a second time.
    shot.setWorldPosition({500, 0, 0});
    shot.setActive(true);
    CHECK(shot.child("blow")->shown());
}
