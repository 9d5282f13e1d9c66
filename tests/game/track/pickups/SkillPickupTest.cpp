#include "engine/base/Text.h"
#include "game/core/G_DataType.h"
#include "game/run/road/ObjectUtil.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/skills/SkillManager.h"
#include "game/track/pickups/SkillItemTrigger.h"
#include "tests/game/run/LevelFixture.h"

namespace {
struct PickupFixture : LevelFixture {
    SkillManager& skills = *hero.skillManager;
    PickupFixture() { begin("<type>2</type><target>9000</target>"); }

    void take(const char* name, int closeUp = -1) {
        const Ref<Node> pickup = ObjectPool::self->getObject(name);
        pickup->component<SkillPickup>()->animationId = closeUp;
        pickup->setParent(road);
        pickup->setWorldPosition(hero.node().worldPosition() + Vec3{0, 0, 20});
        pickup->setActive(true);
        REQUIRE(until([&] { return !pickup->active(); }, 1));
    }
    bool flies(const char* object) const { return bool(GameControl::self->items->child(object)); }
};
}  // namespace

TEST_CASE_FIXTURE(PickupFixture, "each hero's pickups carry his own skills") {
    for (int id = 0; id < skills.GetFirstPetIndex(); ++id) {
        CHECK(ObjectPool::self->getObject(textOf("skill{}_{}", id / 2 + 1, id % 2 + 1))->component<SkillItemTrigger>()->skillType == id);
        CHECK(ObjectPool::exists(textOf("WP{}_{}", id / 2 + 1, id % 2 + 1)));
    }
}

TEST_CASE_FIXTURE(PickupFixture, "a pickup whose template has only a look and a volume works like the others") {
    for (const char* name : {"skill1_1", "skill1_2"}) {
        ObjectPool::self->forget(name);
        scene.templates.load(textOf("world/pickups/{}", name),
                             "<node><node name='body' layer='Marker'><BoxTrigger size='20 20 6' centre='0 9 0'/></node></node>");
    }
    Node& piece = make("<node><ObjectUtil/></node>");
    piece.setWorldPosition(hero.node().worldPosition() + Vec3{0, 0, 20});
    const Ref<Node> pickup = piece.component<ObjectUtil>()->CreateSkillIcon(piece, -1, {});
    CHECK(until([&] { return !pickup->active(); }, 1));
    CHECK(skills.playSkill);
}

TEST_CASE_FIXTURE(PickupFixture, "a skill from the road takes the place of the one that plays, with objects that were ready") {
    take("skill1_1");
    CHECK(flies("skill_holy_wave"));
    take("skill1_2");
    CHECK(!flies("skill_holy_wave"));
    CHECK(flies("skill_fire_arrow"));
    REQUIRE(until([&] { return !skills.playSkill; }));
    CHECK(ObjectPool::self->missed("skill_fire_arrow") == 0);
}

TEST_CASE_FIXTURE(PickupFixture, "only the first skill of a level has its close-up, a weapon always") {
    for (const char* name : {"skill1_1", "WP1_2"}) {
        CAPTURE(name);
        take(name, 0);
        CHECK(hero.isShowSkillCamera);
        CHECK(!skills.playSkill);
        REQUIRE(until([&] { return !hero.isShowSkillCamera; }));
        CHECK(skills.playSkill);
    }
    take("skill1_1", 0);
    CHECK(!hero.isShowSkillCamera);
    CHECK(skills.playSkill);
}

TEST_CASE_FIXTURE(PickupFixture, "a weapon from the road is the next one, up to the second, and its skill goes off") {
    const struct {
        int held, then;
        const char* object;
    } cases[] = {
        {0, 1, "skill_holy_wave"},
        {1, 2, "skill_fire_arrow"},
        {2, 2, "skill_fire_arrow"},
        {3, 3, "skill_fire_arrow"},
    };
    for (const auto& c : cases) {
        CAPTURE(c.held);
        skills.Reset();
        hero.modelControl->SetWeaponId(c.held);
        take("WP1_1");
        CHECK(hero.modelControl->GetWeaponId() == c.then);
        CHECK(flies(c.object));
    }
    CHECK(cell(G_DataType::Tmp_Data2) == 2);
}
