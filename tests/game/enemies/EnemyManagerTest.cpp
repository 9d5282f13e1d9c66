#include "game/enemies/spawned/EnemyManager.h"
#include "engine/base/Text.h"
#include "engine/draw/Model.h"
#include "game/enemies/spawned/Enemy.h"
#include "game/enemies/spawned/SlideEnemy.h"
#include "game/enemies/spawned/SnowSentry.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "tests/game/run/RunFixture.h"

namespace {
struct Grove : RunFixture {
    EnemyManager& point(const char* kind, float ahead) {
        Node& node = make(textOf("<node turn='0 180 0'><EnemyManager enemysTag='{}' isActionMode='true' actionMode='center'/></node>", kind));
        node.setWorldPosition({0, 0, at().z + ahead});
        step();
        return *node.component<EnemyManager>();
    }
    int strikeDown(EnemyManager& manager) {
        int blows = 1;
        for (manager.enemy->hurtDistance = 0; manager.OnHurt(true, {}) && blows < 100;)
            ++blows;
        return blows;
    }
};
}  // namespace

TEST_CASE_FIXTURE(Grove, "a point spawns when the hero is near; its ghoul rises when he wakes it, and hurts him once") {
    EnemyManager& manager = point("shigui", 1100);
    CHECK_FALSE(manager.enemy);
    REQUIRE(until([&] { return bool(manager.enemy); }));
    CHECK(manager.node().worldPosition().z - at().z == doctest::Approx(1000).epsilon(0.01));
    CHECK_FALSE(manager.enemy->relive->active());
    CHECK(until([&] { return manager.enemy->normalAttack->active(); }, 10));
    CHECK(until([&] { return !manager.node().active(); }));
    CHECK(hero.attribute->CurHp() == 2);
    CHECK(hero.attribute->LostEnemy() == 1);
}

TEST_CASE("every kind wakes when the hero comes, and hurts him if he lets it") {
    for (const char* kind : {"shigui", "shuguai", "yelang", "fruit_bomb"}) {
        CAPTURE(kind);
        Grove grove;
        grove.point(kind, 400);
        CHECK(grove.until([&] { return grove.hero.attribute->CurHp() == 2; }));
    }
}

// The bar of a bomb that hadn't come down yet hung over nothing, and who had passed hid the hero.
TEST_CASE_FIXTURE(Grove, "an enemy's health bar hangs over its figure, and both are gone before they reach the camera") {
    for (const char* kind : {"shigui", "shuguai", "yelang", "fruit_bomb"}) {
        CAPTURE(kind);
        hero.attribute->SetCurHp(3);
        const Enemy& enemy = *point(kind, 400).enemy;
        const auto ahead = [&] { return enemy.node().worldPosition().z - at().z; };
        bool seen = false;
        for (; ahead() > 0; step()) {
            if (!enemy.blood->active())
                continue;
            seen = true;
            REQUIRE((enemy.model->active() && enemy.model->localPosition().y < 5));
        }
        CHECK(seen);
        REQUIRE((until([&] { return !enemy.manager || ahead() < -12; })));
        step();
        CHECK(!enemy.blood->shown());
        CHECK((!enemy.model->shown() || enemy.model->component<Model>()->alpha == 0));
    }
}

TEST_CASE_FIXTURE(Grove, "a killed enemy counts by its kind and is recycled; one that is thrown up dies where it lands") {
    EnemyManager &tree = point("shuguai", 900), &ghoul = point("shigui", 800);
    const int blows = strikeDown(tree);
    CHECK((blows >= 6 && blows <= 10));  // 100 hit points
    CHECK(tree.CheckDead());
    tree.PlayDeadAsSuperSkill();
    CHECK(hero.attribute->ShuguaiCount == 1);

    ghoul.wake();
    ghoul.enemy->flyUpPercentage = 100;
    strikeDown(ghoul);
    CHECK(until([&] { return ghoul.enemy->node().worldPosition().y > 23; }));
    CHECK(hero.attribute->ShiguiCount == 0);
    REQUIRE(until([&] { return ghoul.CheckDead(); }));
    CHECK(ghoul.enemy->node().worldPosition().y == doctest::Approx(0).epsilon(0.01));
    CHECK(hero.attribute->ShiguiCount == 1);
    CHECK(until([&] { return !tree.enemy && !ghoul.enemy; }));
    CHECK(hero.attribute->LostEnemy() == 0);
}

TEST_CASE_FIXTURE(Grove, "a wolf is lifted only while it runs, and counts as a wolf") {
    EnemyManager& manager = point("yelang", 900);
    CHECK(manager.enemy->model->localPosition().y == 3);
    manager.enemy->flyUpPercentage = 0;
    strikeDown(manager);
    CHECK(manager.enemy->model->localPosition().y == 0);
    CHECK(hero.attribute->WolfCount == 1);
}

TEST_CASE_FIXTURE(Grove, "a bomb can be struck only when it has landed, each time that it drops; it bursts on the hero") {
    for (const bool struck : {true, false}) {
        CAPTURE(struck);
        EnemyManager& manager = point("fruit_bomb", 400);
        const Enemy& bomb = *manager.enemy;
        CHECK_FALSE(bomb.model->active());
        REQUIRE(until([&] { return bomb.model->active(); }));
        CHECK(bomb.model->localPosition().y > 60);
        CHECK_FALSE(bomb.normalAttack->active());
        REQUIRE(until([&] { return bomb.normalAttack->active(); }, 1));
        CHECK(bomb.model->localPosition().y == 0);
        if (struck)
            strikeDown(manager);
        CHECK(until([&] { return manager.CheckDead(); }));
        CHECK(until([&] { return !manager.enemy; }));
        CHECK(hero.attribute->CurHp() == (struck ? 3 : 2));
    }
}

TEST_CASE_FIXTURE(Grove, "an enemy is swapped for its remains in the same place, and back") {
    Node& living = make("<node at='4 0 90' scale='2'><SlideEnemy deadTemplate='world/enemies/parts/leaves'/></node>");
    living.component<SlideEnemy>()->swapForDead();
    const Ref<Node> remains = living.parent()->child("leaves");
    REQUIRE(remains);
    CHECK(remains->worldPosition().z == living.worldPosition().z);
    CHECK(remains->localScale().x == 2);
    CHECK_FALSE(living.active());
    living.component<SlideEnemy>()->swapBack();
    CHECK_FALSE(remains);
    CHECK(living.active());
}

TEST_CASE_FIXTURE(Grove, "frost stops an enemy for its time") {
    EnemyManager& manager = point("shigui", 900);
    manager.wake();
    const auto z = [&] { return manager.enemy->node().worldPosition().z; };
    const double start = z();
    REQUIRE(until([&] { return z() < start; }));
    manager.SetForzenEffect(1);
    const double frozen = z();
    CHECK_FALSE(until([&] { return z() < frozen; }, 0.9f));
    CHECK(until([&] { return z() < frozen; }, 0.3f));
}

TEST_CASE_FIXTURE(Grove, "a jump attack slows time, until the enemy goes") {
    EnemyManager& manager = point("shuguai", 900);
    manager.enemy->jumpPercentage = 100;
    CHECK_FALSE(manager.StartFlyHurt());
    manager.isCanJumpAttack = true;
    CHECK(manager.StartFlyHurt());
    CHECK(scene.stage.timeScale == 0.2f);
    manager.Recycle();
    CHECK(scene.stage.timeScale == 1);
}

// The revival offer and the lost level's result used to run at a fifth of their speed.
TEST_CASE_FIXTURE(Grove, "a hero who dies in his jump attack gives time and enemy back") {
    EnemyManager& manager = point("shuguai", 900);
    manager.enemy->jumpPercentage = 100;
    manager.isCanJumpAttack = true;
    REQUIRE(manager.StartFlyHurt());
    hero.Dead(true);
    step(10);  // of slow time
    CHECK(scene.stage.timeScale == 1);
    CHECK(!hero.hasFlyEnemy);
    CHECK(manager.enemy->node().worldPosition().y == doctest::Approx(0));
}

TEST_CASE_FIXTURE(Grove, "a close blow holds a wolf in the air until it dies there, and no other enemy can be struck meanwhile") {
    EnemyManager &wolf = point("yelang", 400), &tree = point("shuguai", 900);
    wolf.enemy->jumpPercentage = 100;
    hero.isEnemyRoadTouchMode = true;
    REQUIRE(until([&] { return wolf.isCanJumpAttack; }));
    wolf.enemy->OnSwipe(true, {});
    REQUIRE(wolf.IsFlyHurt());
    const int treeHealth = IGameInterface::current().GetBloodValue(*tree.enemy->blood);
    tree.enemy->OnSwipe(true, {});
    CHECK(IGameInterface::current().GetBloodValue(*tree.enemy->blood) == treeHealth);
    REQUIRE(until([&] { return wolf.CheckDead(); }));
    CHECK(wolf.enemy->node().worldPosition().y > 5);
    CHECK(wolf.enemy->node().worldPosition().z > at().z);
    REQUIRE(until([&] { return !wolf.enemy; }));
    CHECK(scene.stage.timeScale == 1);
    CHECK_FALSE(hero.hasFlyEnemy);
    CHECK(hero.attribute->WolfCount == 1);
    CHECK(hero.attribute->CurHp() == 3);
}

TEST_CASE_FIXTURE(Grove, "a fallen snowman freezes the wolves near him, who can then be struck but do no harm") {
    EnemyManager &struck = point("yelang", 200), &passed = point("yelang", 260), &far = point("yelang", 900);
    Node& sentry = make("<use template='world/enemies/snow_sentry' name='sentry'/>");
    sentry.setWorldPosition({15, 0, at().z + 100});
    sentry.component<SnowSentry>()->OnSwipe(true, {});
    CHECK(struck.IsForzenEffect());
    CHECK_FALSE(far.IsForzenEffect());
    for (int blow = 0; blow < 12; ++blow)  // a hop would not end while it is frozen, and would make it immune
        struck.OnSwipe(true, {});
    CHECK(struck.CheckDead());
    REQUIRE(until([&] { return at().z > passed.enemy->node().worldPosition().z + 20; }));
    CHECK(hero.attribute->CurHp() == 3);

    sentry.setActive(false);
    sentry.setActive(true);
    CHECK(sentry.child("snowman")->active());
}

TEST_CASE_FIXTURE(Grove, "a shot of ice kills the first enemy that it meets") {
    EnemyManager &first = point("shuguai", 800), &second = point("shuguai", 830);
    first.wake();
    second.wake();
    make("<node><IceManager speed='300' iceFly='fly' iceHit='hit'/><node name='fly'/><node name='hit' active='false'/>"
         "<node layer='Skill'><IceTrigger/><BoxTrigger size='10 20 10' mover='true'/></node></node>")
        .setWorldPosition(first.node().worldPosition() + Vec3{0, 5, -60});
    step(40);
    CHECK(first.CheckDead());
    CHECK_FALSE(second.CheckDead());
}
