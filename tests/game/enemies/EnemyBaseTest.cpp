#include "engine/draw/ClipPlayer.h"
#include "engine/draw/Model.h"
#include "engine/widgets/Text3D.h"
#include "game/core/G_DataType.h"
#include "game/core/GameDataManager.h"
#include "game/enemies/EnemySquare.h"
#include "game/enemies/StoneEnemy.h"
#include "game/events/rules/ActivityChristmasManager.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/company/FollowMan.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/MountControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/Coins.h"
#include "tests/game/enemies/EnemyFixture.h"
#include <doctest/doctest.h>

namespace {
struct Kind {
    std::string type;
    int action, run;
};
const Kind KINDS[] = {
    {"crow", 0, 0},   {"crow", 1, 3},  {"crow", 2, 0},  {"crow", 4, 0},   {"stone", 0, 0},  {"stone", 1, 0},  {"stone", 2, 3},
    {"stone", 3, 0},  {"stone", 4, 0}, {"stone", 5, 0}, {"bomber", 0, 0}, {"bomber", 1, 0}, {"bomber", 2, 3}, {"bomber", 3, 0},
    {"bomber", 4, 0}, {"plane", 0, 0}, {"plane", 1, 0}, {"plane", 2, 3},  {"plane", 3, 0},  {"plane", 4, 0},  {"fly", 0, 0},
    {"fly", 1, 0},    {"fly", 2, 3},   {"fly", 3, 0},   {"fly", 4, 0},
};
// Those who run to and fro, circle, flee or stand may miss the hero, but he never misses them.
const Kind EVASIVE[] = {{"crow", 4, 5}, {"bomber", 2, 5}, {"crow", 4, 1},  {"crow", 4, 2},  {"bomber", 2, 4},
                        {"fly", 3, 1},  {"fly", 4, 2},    {"plane", 2, 4}, {"plane", 3, 1}, {"plane", 4, 2}};
}  // namespace

TEST_CASE_FIXTURE(EnemyFixture, "every kind comes, can be struck down before it reaches the hero, leaves coins and goes back once") {
    std::vector<Kind> all(std::begin(KINDS), std::end(KINDS));
    all.insert(all.end(), std::begin(EVASIVE), std::end(EVASIVE));
    for (const Kind& kind : all) {
        CAPTURE(kind.type);
        CAPTURE(kind.action);
        CAPTURE(kind.run);
        const int killed = kills(), hp = hero.attribute->CurHp();
        EnemyBase& enemy = place(kind.type, kind.action, kind.run, 800);
        CHECK(enemy.CheckEnemyActive() == (kind.action == 0 && (kind.type == "crow" || kind.type == "bomber")));  // without an entrance
        REQUIRE(strikeDown(enemy));
        CHECK(kills() == killed + 1);
        CHECK(distance(enemy) > 0);
        CHECK(hero.attribute->CurHp() == hp);
        CHECK(until([&] { return enemy.CheckEnemyRecyle(); }));
        CHECK_FALSE(enemy.node().shown());
        CHECK((log.lines.empty() ? "" : log.lines.front()) == "");
    }
}

TEST_CASE_FIXTURE(EnemyFixture, "an enemy's health and level are seen as long as he is; who has passed fades before he reaches the camera") {
    EnemyBase& stone = place("stone", 0, 3, 800);
    const Text3D& level = *stone.blood->componentBelow<Text3D>();
    CHECK(!stone.blood->active());
    REQUIRE(until([&] { return stone.model->active(); }));
    step(20);
    CHECK(stone.blood->active());
    CHECK((level.on() && level.text() == "1"));
    REQUIRE(until([&] { return distance(stone) < -12; }, 10));
    step();
    CHECK(!stone.blood->active());
    CHECK(stone.model->component<Model>()->alpha == 0);
}

// They used to leap into the picture where it is clear already.
TEST_CASE_FIXTURE(EnemyFixture, "whoever shows himself before the haze emerges softly") {
    EnemyBase &idler = place("crow", 4, 5, 500), &plane = place("plane", 3, 1, 900), &inTheHaze = place("crow", 0, 0, 940);
    const auto seen = [](const EnemyBase& enemy) { return enemy.model->active() ? enemy.model->component<Model>()->alpha : 0; };
    CHECK(seen(inTheHaze) == 1);
    for (const EnemyBase* enemy : {&idler, &plane}) {
        float before = 0, most = 0;
        REQUIRE(until([&] {
            most = std::max(most, seen(*enemy) - before);
            before = seen(*enemy);
            return before == 1;
        }));
        CHECK(most < 0.5f);
    }
}

// The rubble and the puff of dust were gone, and he only began to emerge.
TEST_CASE_FIXTURE(EnemyFixture, "whoever comes out of dust or rubble is there as soon as they are gone") {
    const struct {
        const char* type;
        int action;
    } entrances[] = {{"crow", 1}, {"bomber", 1}, {"stone", 2}};
    for (const auto& next : entrances) {
        CAPTURE(next.type);
        const EnemyBase& enemy = place(next.type, next.action, 0, 400);
        REQUIRE(until([&] { return enemy.model->active(); }));
        CHECK(enemy.model->component<Model>()->alpha == 1);
    }
}

// The escort's ambushers once appeared behind the hero.
TEST_CASE_FIXTURE(EnemyFixture, "who has no entrance stands there from the start, but can neither strike nor be struck before he sets out") {
    for (const char* type : {"crow", "bomber"}) {
        CAPTURE(type);
        EnemyBase& enemy = place(type, 0, 0, 800);
        step(5);
        CHECK(enemy.CheckEnemyActive());
        CHECK(!enemy.normalAttack->active());
        CHECK(!GameConfig::KillOneEnemy(enemy));
        GameConfig::DeleteAllEnemys(false);
        CHECK(!enemy.CheckEnemyRecyle());
        REQUIRE(strikeDown(enemy));
    }
}

// Those without an entrance used to stand there already when the close-up came to them.
TEST_CASE_FIXTURE(EnemyFixture, "whoever waits for a sequence is hidden until his turn") {
    EnemyBase& crow = place("crow", 0, 0, 300);
    Node& pickup =
        make("<node><EnemySquare isSquenceAppear='true'><group places='/slot'/></EnemySquare><node name='slot'><EnemyControl/></node></node>");
    pickup.componentBelow<EnemyControl>()->enemy = &crow;
    EnemySquare& sequence = *pickup.component<EnemySquare>();
    sequence.SetEnemyModel();
    step(5);
    CHECK(!crow.CheckEnemyActive());
    CHECK(!crow.blood->active());
    sequence.Logic(0.02f);
    step(5);
    CHECK(crow.CheckEnemyActive());
}

TEST_CASE_FIXTURE(EnemyFixture, "whoever is not struck costs the hero a hit point") {
    for (const Kind& kind : KINDS) {
        CAPTURE(kind.type);
        CAPTURE(kind.action);
        if (kind.type == "stone" && kind.action >= 4)
            continue;  // from the far end of its sweep it is too slow to meet him
        hero.attribute->SetCurHp(3);
        EnemyBase& enemy = place(kind.type, kind.action, kind.run, 800);
        CHECK(until([&] { return hero.attribute->CurHp() == 2; }, 10));
        CHECK(until([&] { return enemy.CheckEnemyRecyle(); }));
        step(120);  // until he can be hurt again
    }
}

// Carriers were too slow to reach the middle of the road before he had passed, and at his fastest so were all others.
TEST_CASE("whoever lies in an ambush of the endless run meets a hero who does nothing, early in the run and late") {
    const struct {
        std::string what, type;
        int action, run;
        float aside, height;
    } ambushers[] = {
        {"a carrier that waits at the roadside", "bomber", 2, 0, 29, 0},
        {"a plane that rises", "plane", 1, 0, 50, 0},
        {"a plane that comes down", "plane", 2, 0, 50, 32},
        {"a plane that flies along the road", "plane", 2, 3, 0, 12},
        {"a plane that circles", "plane", 3, 0, 50, 32},
        {"a bat", "fly", 1, 0, 50, 4},
    };
    for (const float pace : {175.0f, 262.0f})
        for (const auto& next : ambushers) {
            CAPTURE(pace);
            CAPTURE(next.what);
            EnemyFixture run;
            run.hero.m_moveSpeed = pace;
            const int before = run.hero.attribute->CurHp();
            run.place(next.type, next.action, next.run, 900, next.aside).node().move({0, next.height, 0});
            CHECK(run.until([&] { return run.hero.attribute->CurHp() < before; }, 8));
        }
}

TEST_CASE_FIXTURE(EnemyFixture, "all stand still with a paused run") {
    EnemyBase& enemy = place("crow", 0, 3, 500);
    step(20);
    screens.paused = true;
    const Point before = enemy.node().worldPosition();
    step(20);
    CHECK(enemy.node().worldPosition() == before);
    CHECK(enemy.animation->current()->speed == 0);
    screens.paused = false;
    step(2);
    CHECK(enemy.animation->current()->speed == 1);
    CHECK(enemy.node().worldPosition().z < before.z);
}

TEST_CASE_FIXTURE(EnemyFixture, "an enemy that waits behind the hero attacks only at or beyond its attack distance") {
    EnemyBase& enemy = place("stone", 0, 5, 300);
    enemy.activeDistance = -1;
    enemy.attackDistance = 400;
    step(5);
    CHECK(!enemy.CheckCurrentState(EnemyBase::STATE_ATTACK));
    enemy.attackDistance = 100;
    step(5);
    CHECK(enemy.CheckCurrentState(EnemyBase::STATE_ATTACK));
}

// It once ran on the spot as soon as he was near.
TEST_CASE_FIXTURE(EnemyFixture, "who only stands at the roadside goes on standing there, and hurts nobody") {
    for (const Kind& kind : {Kind{"crow", 4, 5}, Kind{"bomber", 2, 5}}) {
        CAPTURE(kind.type);
        const int hp = hero.attribute->CurHp();
        EnemyBase& enemy = place(kind.type, kind.action, kind.run, 400, 29);
        step(5);
        const std::string stands = enemy.animation->current()->name;
        const Point at = enemy.node().worldPosition();
        REQUIRE(until([&] { return distance(enemy) < 20; }));
        CHECK(enemy.animation->current()->name == stands);
        CHECK(enemy.node().worldPosition() == at);
        CHECK(until([&] { return enemy.CheckEnemyRecyle(); }));
        CHECK(hero.attribute->CurHp() == hp);
    }
}

TEST_CASE_FIXTURE(EnemyFixture, "a diving flyer aims anew when the hero's speed changes, but doesn't follow him aside") {
    EnemyBase& flyer = place("fly", 0, 0, 550, 12);
    REQUIRE(until([&] { return flyer.CheckCurrentState(EnemyBase::STATE_RUN); }));
    const Vec3 first = flyer.node().ahead();
    hero.wingControl->SetWingType(WING_RUSH, 50);
    step(2);
    const Vec3 second = flyer.node().ahead();
    CHECK(length(second - first) > 0.001f);
    hero.node().setWorldPosition(hero.node().worldPosition() + Vec3{-12, 0, 0});
    step(2);
    CHECK(length(flyer.node().ahead() - second) < 0.001f);
}

TEST_CASE_FIXTURE(EnemyFixture, "what flies strikes without a halt") {
    for (const char* kind : {"plane", "fly"}) {
        CAPTURE(kind);
        EnemyBase& enemy = place(kind, 0, 3, 200);
        REQUIRE(until([&] { return enemy.CheckCurrentState(EnemyBase::STATE_ATTACK); }));
        const Point before = enemy.node().worldPosition();
        step(10);
        CHECK(length(enemy.node().worldPosition() - before) == doctest::Approx(enemy.runSpeed * 10 * Stage::FIXED_STEP));
        enemy.Recycle();
    }
}

// He used to stand for a while, and his rubble then hid the hero's legs.
TEST_CASE_FIXTURE(EnemyFixture, "a stone man bursts at the blow that kills him, and the hero never runs through his rubble") {
    float speed = hero.m_moveSpeed;
    SUBCASE("at a usual pace") {}
    SUBCASE("on his dash to the door") { speed *= 2; }
    EnemyBase& stone = place("stone", 0, 0, 400);
    REQUIRE(strikeDown(stone));
    hero.m_moveSpeed = speed;
    step(3);
    CHECK(!stone.model->active());
    CHECK(static_cast<StoneEnemy&>(stone).deadMode->active());
    float nearest = distance(stone);
    REQUIRE(until([&] {
        nearest = std::min(nearest, distance(stone));
        return stone.CheckEnemyRecyle();
    }));
    CHECK(nearest > 0);
}

TEST_CASE_FIXTURE(EnemyFixture, "a stone man ends his show for the camera before his run clip plays") {
    EnemyBase& stone = place("stone", 0, 0, 400);
    REQUIRE(until([&] { return stone.animation->isPlaying(stone.runName); }));
    stone.node().send("StartCameraTutorial");
    static_cast<StoneEnemy&>(stone).AftHurtEvent();  // which starts his run anew
    step(2);
    CHECK(stone.animation->isPlaying(stone.attackName));
    CHECK(until([&] { return stone.animation->isPlaying(stone.runName); }, 3));
}

// The smoke out of which it was to appear once came along to its next place.
TEST_CASE_FIXTURE(EnemyFixture, "an enemy that is recycled in the middle of its entrance begins anew") {
    for (const char* type : {"crow", "bomber"}) {
        CAPTURE(type);
        EnemyBase& enemy = place(type, 1, 0, 300);
        const Node& smoke = *static_cast<WalkingEnemy&>(enemy).actionEffect;
        step(3);
        REQUIRE(smoke.active());
        enemy.Recycle();
        REQUIRE(&place(type, 0, 0, 900) == &enemy);
        CHECK(!smoke.active());
    }
}

TEST_CASE_FIXTURE(EnemyFixture, "a side sweep turns at 70 from the middle of the road") {
    hero.canRun = false;
    EnemyBase& crow = place("crow", 2, 0, 600);
    double widest = 0;
    until([&] { return (widest = std::max(widest, std::abs(crow.node().worldPosition().x))) > 100; }, 6);
    CHECK(widest == doctest::Approx(70).epsilon(0.03));
}

TEST_CASE_FIXTURE(EnemyFixture, "a dead enemy drops a tool in place of coins as often as the money tree says, and the thresholds pick it") {
    ActivityChristmasManager& tree = *make("<node><ActivityChristmasManager/></node>").component<ActivityChristmasManager>();
    tree.TreeToolDropRation = 39;
    tree.TreeToolDispatchRateBucket = 0;
    tree.TreeToolDispatchRateMagnifier = 100;
    EnemyBase& enemy = place("crow", 0, 5, 300);
    int coinDrops = 0;
    for (int i = 0; i < 200; ++i) {
        const int before = Coins::self->count();
        GameConfig::CreateEnemyCoins(enemy);
        coinDrops += Coins::self->count() > before;
    }
    int magnifiers = 0;
    for (const Node& item : GameControl::self->items->children())
        magnifiers += item.name == "TreeTool02";
    CHECK(magnifiers + coinDrops == 200);
    CHECK(magnifiers == doctest::Approx(80).epsilon(0.2));
}

TEST_CASE_FIXTURE(EnemyFixture, "the companion kills what she meets, and her skill timer starts anew by itself") {
    Node& companion = *scene.templates.copy("world/bosses/FollowMan", road);
    hero.followMan = companion.component<FollowMan>();
    hero.followMan->Initalization();
    REQUIRE(hero.followMan->modelControl->isPlaying());
    place("crow", 0, 5, 300, hero.followMan->shift);
    CHECK(until([&] { return kills() == 1; }));
    REQUIRE(until([&] { return hero.followMan->untilSkill() < 0.1f; }, 10));
    step(10);
    CHECK(hero.followMan->untilSkill() > 4);
}

TEST_CASE_FIXTURE(EnemyFixture, "nobody runs beside himself: for the ninja, her companion is another hero") {
    for (const int played : {ItemID::Role1, ItemID::Role2, ItemID::Role3}) {
        CAPTURE(played);
        GameDataManager::setVal(G_DataType::Role_Id, indexOf(HeroId(played)).value);
        const Node& companion = *scene.templates.copy("world/bosses/FollowMan", road);
        const auto isBeside = [&](int who) { return bool(companion.below(textOf("Player{}", modelOf(HeroId(who)).value))); };
        CHECK(!isBeside(played));
        CHECK(isBeside(played == ItemID::Role2 ? ItemID::Role1 : ItemID::Role2));
    }
}

TEST_CASE_FIXTURE(EnemyFixture, "each bullet of a salvo takes the nearest enemy that is still free, and none takes one that stands") {
    MountControl& gun = *make("<node><MountControl bullet='shot'><bullets bulletTrans='muzzle' effect='muzzle'/></MountControl><node name='muzzle'/>"
                              "<node name='shot' active='false' tag='bullet' layer='Skill'><Bullet/><SkillTrigger/><SphereTrigger radius='6' "
                              "mover='true'/></node></node>")
                             .component<MountControl>();
    hero.canRun = false;
    EnemyBase &standing = place("crow", 0, 5, 100, 30), &near = place("stone", 0, 4, 150), &far = place("stone", 0, 4, 180, -20),
              &spared = place("stone", 0, 4, 210, 20);
    step(2);
    REQUIRE(gun.OnStart(2, 0.1f));
    REQUIRE(until([&] {
        gun.Logic(Stage::FIXED_STEP);
        return near.CheckEnemyDead() && far.CheckEnemyDead();
    }));
    CHECK(gun.CheckPlayOver());
    CHECK(!standing.isBulletTarget);
    CHECK(!spared.isBulletTarget);
}

// The stars of the hunting levels depend on this count.
TEST_CASE_FIXTURE(EnemyFixture, "an enemy that the hero passes counts as missed once, and one that he strikes down doesn't") {
    EnemyBase& passed = place("crow", 0, 0, 300, 12);
    REQUIRE(until([&] { return passed.CheckEnemyRecyle(); }, 10));
    CHECK(hero.attribute->LostEnemy() == 1);

    EnemyBase& struck = place("crow", 0, 0, 800);
    REQUIRE(strikeDown(struck));
    REQUIRE(until([&] { return struck.CheckEnemyRecyle(); }, 10));
    CHECK(hero.attribute->LostEnemy() == 1);
}
// He can't strike there. He used to get one star where other heroes got three.
TEST_CASE_FIXTURE(EnemyFixture, "whom the hero leaves behind in his flight doesn't count as missed, nor between whom he lands") {
    for (const float ahead : {200.0f, 420.0f})
        place("crow", 0, 0, ahead, 12);
    EnemyBase& last = place("crow", 0, 0, 900, 12);
    hero.wingControl->SetWingType(WING_RUSH, 350);
    REQUIRE(until([&] { return last.CheckEnemyRecyle(); }, 10));
    CHECK(hero.attribute->LostEnemy() == 1);
}
TEST_CASE_FIXTURE(EnemyFixture, "whom the hero passes after a revival counts as missed, however far back that has put him") {
    step(200);
    hero.Revive();
    const EnemyBase& passed = place("crow", 0, 0, 300, 12);
    REQUIRE(until([&] { return passed.CheckEnemyRecyle(); }, 10));
    CHECK(hero.attribute->LostEnemy() == 1);
}
