#include "engine/draw/Camera.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/sound/AudioSource.h"
#include "engine/world/Volume.h"
#include "game/basics/AudioManager.h"
#include "game/enemies/bosses/Parabola.h"
#include "game/enemies/bosses/ProtectedBoss.h"
#include "game/enemies/bosses/ProtectedBossQTE.h"
#include "game/enemies/bosses/ProtectedBossTrigger.h"
#include "game/enemies/bosses/ReverseEnemy.h"
#include "game/enemies/bosses/SpringBoss.h"
#include "game/enemies/forest/BossMissile.h"
#include "game/enemies/forest/SmallEnemy.h"
#include "game/enemies/forest/SmallEnemyTrigger.h"
#include "game/enemies/forest/SmallPlaneTrigger.h"
#include "game/enemies/forest/SmallStoneTrigger.h"
#include "game/enemies/forest/StoneBoss.h"
#include "game/enemies/forest/TreeBoss.h"
#include "game/run/Scoll.h"
#include "game/runner/GameControl.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/cameras/ScreenShake.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/company/SchoolBus.h"
#include "game/runner/figure/ModelControl.h"
#include "game/runner/figure/WingControl.h"
#include "game/runner/items/Coins.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/pets/PetControl.h"
#include "game/runner/skills/SkillManager.h"
#include "tests/game/enemies/BossFixture.h"
#include <set>
#include <tuple>

extern long allocations;

static constexpr BossFixture::Kind ALL[] = {BossFixture::Toad,         BossFixture::Giant, BossFixture::Tree, BossFixture::Elder,
                                            BossFixture::RunningElder, BossFixture::Beast, BossFixture::Chest};
static constexpr Vec3 BEAST_HEAD{0, 56, -30};            // of its node
static constexpr float MOMENTS[] = {0.5f, 3.3f, 9, 14};  // seconds into a fight: its entrance, and its first phases

static void checkNothingIsLeft(BossFixture& run) {
    CHECK(run.hero.m_playerContainer->parent().get() == &run.hero.node());
    CHECK_FALSE(run.hero.isBossStop);
    CHECK_FALSE(run.hero.stopRunInBossLevel);
    CHECK_FALSE(run.display.warning);
}

// Each fight, disturbed at each moment, can still be won.
template <class Disturb> static void disturbEach(Disturb disturb) {
    for (const BossFixture::Kind kind : ALL)
        for (const float moment : MOMENTS) {
            CAPTURE(int(kind));
            CAPTURE(moment);
            BossFixture run;
            run.meet(kind);
            run.playUntil([] { return false; }, moment);
            disturb(run);
            CHECK(run.playUntil([&] { return run.won(); }));
            if (kind != BossFixture::Beast)  // there he stays where he is
                checkNothingIsLeft(run);
        }
}

TEST_CASE("a pause stops every boss") {
    disturbEach([](BossFixture& run) {
        run.display.paused = true;
        run.step(2);
        const auto state = [&] {
            double clips = 0;
            run.hero.boss->node().eachBelow<ClipPlayer>(
                [&](ClipPlayer& each) { clips += each.isPlaying() && !each.node().componentAbove<ModelControl>() ? each.current()->time() : 0; },
                false);
            return std::tuple(run.hero.attribute->CurHp(), run.display.bar, run.overlay.layouts.size(), run.hero.boss->node().worldPosition().z,
                              clips);
        };
        const auto before = state();
        run.step(200);
        CHECK(state() == before);
        run.display.paused = false;
    });
}

// The land's song once came back between the boss's fall and the exit.
TEST_CASE("a boss's song is that of the run until the next run begins") {
    for (const BossFixture::Kind kind : ALL) {
        CAPTURE(int(kind));
        BossFixture run;
        run.meet(kind);
        CHECK(run.playUntil([&] { return run.won(); }));
        run.step(100);
        CHECK(run.hero.bossSong->isPlaying());
        CHECK(run.hero.backgroundSound == run.hero.bossSong);
        run.hero.Restart();
        run.opening.StartAnimation();
        run.step(2);
        CHECK_FALSE(run.hero.bossSong->isPlaying());
        CHECK(run.hero.backgroundSound != run.hero.bossSong);
    }
}

TEST_CASE("a revived hero can finish every boss") {
    disturbEach([](BossFixture& run) {
        run.hero.Dead(true);
        REQUIRE(run.until([&] { return run.display.deaths == 1; }));
        run.hero.Revive();
    });
}

TEST_CASE("a restart gives back the hero's figure and camera, and the fight begins anew") {
    disturbEach([](BossFixture& run) {
        run.overlay.waits = false;
        run.display.bossHp = 1000;
        run.hero.Restart();
        checkNothingIsLeft(run);
        run.opening.StartAnimation();
        REQUIRE(run.until([&] { return !run.opening.startAnimation; }));
        CHECK(Camera::main().get() == smoothfollow::self->startCamera.get());
        run.step(2);
        CHECK(length(smoothfollow::self->startCamera->node().localPosition()) == 0);
        run.callBoss();
    });
}

TEST_CASE_FIXTURE(BossFixture, "a restart while the camera leans in to a forest boss leaves it upright") {
    StoneBoss& elder = meet<StoneBoss>(Elder);
    REQUIRE(playUntil([&] { return elder.isOpen(); }));
    step(8);
    hero.Restart();
    opening.StartAnimation();
    REQUIRE(until([&] { return !opening.startAnimation; }));
    step(2);
    CHECK(length(smoothfollow::self->startCamera->node().localPosition()) == 0);
}

TEST_CASE("no boss is stuck after the super skill") {
    disturbEach([](BossFixture&) { ItemsFactory::factory->UseItem(ITEM_MUSTKILL, -1); });
}

TEST_CASE("no boss is stuck after a pet's skill") {
    int released = 0;
    disturbEach([&](BossFixture& run) {
        run.hero.CreatePet(1, false);
        released += run.hero.petControl->ReleaseSkill(false, false, 3, 0.3f, 2);
    });
    CHECK(released > 10);
}

TEST_CASE("who becomes a giant or uses the super skill while a boss enters is seen, and not the boss from close by") {
    for (const BossFixture::Kind kind : {BossFixture::Giant, BossFixture::Chest, BossFixture::Tree, BossFixture::Elder, BossFixture::RunningElder})
        for (const ItemType item : {ITEM_SHAPECHANGED, ITEM_MUSTKILL}) {
            CAPTURE(int(kind));
            CAPTURE(int(item));
            BossFixture run;
            run.meet(kind);
            const Camera& usual = *smoothfollow::self->startCamera;
            REQUIRE(run.until([&] { return Camera::main().get() != &usual || length(usual.node().localPosition()) > 1; }));
            ItemsFactory::factory->UseItem(item, 10);
            run.step(2);
            CHECK(Camera::main().get() == &usual);
            CHECK(length(usual.node().localPosition()) == 0);
        }
}

TEST_CASE_FIXTURE(BossFixture, "who flies behind a boss that enters ahead of him doesn't hide it") {
    meet(RunningElder);
    const Camera& usual = *smoothfollow::self->startCamera;
    REQUIRE(until([&] { return Camera::main().get() != &usual; }));
    hero.wingControl->SetWingType(WING_RUSH, 9999);
    step(2);
    CHECK(Camera::main().get() == &usual);
    float leap = 0;  // The view used to begin the fight close behind him, as if it came from the boss.
    REQUIRE(until([&] {
        leap = std::max(leap, length(usual.node().localPosition()));
        return smoothfollow::self->isBossAttack;
    }));
    CHECK(leap == 0);
}

TEST_CASE("a forest boss whom the super skill kills while he enters doesn't begin to fight afterwards") {
    for (const BossFixture::Kind kind : {BossFixture::Tree, BossFixture::Elder, BossFixture::RunningElder}) {
        CAPTURE(int(kind));
        BossFixture run;
        run.meet(kind);
        run.step(20);
        ItemsFactory::factory->UseItem(ITEM_MUSTKILL, -1);
        bool fights = false;
        CHECK(run.until([&] {
            fights |= smoothfollow::self->isBossAttack || run.hero.boss->node().child("blood")->active();
            return run.won();
        }));
        CHECK_FALSE(fights);
    }
}

// It used to leap back as far as he did, and to rush to the boss again. He was out of sight for two seconds.
TEST_CASE_FIXTURE(BossFixture, "a camera held before a boss sees the giant behind it, and stays there when he returns to his stop") {
    meet(Beast);
    SkillManager& skills = *hero.skillManager;
    REQUIRE(playUntil([&] { return skills.CanPlaySkill(SkillManager::GIANT, false); }));
    const auto place = [] { return smoothfollow::self->startCamera->node().worldPosition(); };
    const Point held = place();
    const auto seen = [](Point at) { return smoothfollow::self->startCamera->toCanvas(at).y; };
    float aboveBoss = 0;
    REQUIRE(skills.CharacterSkillEvent(SkillManager::GIANT, 0, 0, 99, false, false));
    REQUIRE(until(
        [&] {
            if (skills.playSkill)
                aboveBoss = seen(hero.node().worldPosition()) - seen(hero.boss->node().placement().point(BEAST_HEAD));
            return !skills.playSkill;
        },
        5));
    CHECK(aboveBoss > 0);
    double farthest = 0, highest = 0;
    for (int i = 0; i < 50; ++i) {
        scene.stage.drawn([&] { highest = std::max(highest, place().y - held.y); });  // it leaps as he does, without a picture on the way
        step(1);
        farthest = std::max(farthest, held.z - place().z);
    }
    CHECK(farthest < 60);
    CHECK(highest < 30);
}

TEST_CASE("the camera's sweep up to a boss waits in a pause") {
    for (const BossFixture::Kind kind : {BossFixture::Giant, BossFixture::Chest}) {
        CAPTURE(int(kind));
        BossFixture run;
        run.meet(kind);
        const auto swept = [] { return length(smoothfollow::self->startCamera->node().localPosition()); };
        REQUIRE(run.until([&] { return swept() > 10; }));
        run.display.paused = true;
        run.step(2);
        const float held = swept();
        run.step(50);
        CHECK(swept() == held);
    }
}

TEST_CASE("the steady frames of a fight allocate nothing") {
    constexpr int FRAMES = 400;
    for (const BossFixture::Kind kind : ALL) {
        CAPTURE(int(kind));
        BossFixture run;
        run.meet(kind);
        run.playUntil([] { return false; }, 6);
        int allocating = 0;  // those in which something is made or a piece of road is laid
        for (int frame = 0; frame < FRAMES; ++frame) {
            const long before = allocations;
            run.step();
            allocating += allocations != before;
        }
        CHECK(allocating < FRAMES / 10);
    }
}

TEST_CASE_FIXTURE(BossFixture, "the toad's targets get harder; a missed one costs a life and brings the stones") {
    ProtectedBossQTE& toad = meet<ProtectedBossQTE>(Toad);
    REQUIRE(playUntil([&] { return overlay.layouts.size() == 4; }));
    CHECK(overlay.layouts == std::vector{0, 0, 1, 1});
    CHECK(display.bar <= 1 - 3 * BLOW / 100.0f);
    const float bar = display.bar;
    step(100);
    CHECK(display.bar == bar);  // the blow waits for the tap
    answer(false);
    CHECK(toad.state() == ProtectedBossQTE::STATE_FAILED);
    REQUIRE(until([&] { return !hero.isBossStop; }));
    CHECK(hero.attribute->CurHp() == 2);
    CHECK(level.GetTmpCurLevelStars() == 90);
    CHECK(display.bar == bar);
    CHECK(until([&] { return hero.attribute->CurHp() == 1; }, 10));
}

TEST_CASE_FIXTURE(BossFixture, "only a full count of slides breaks off the giant's blow, and slides wear off") {
    ProtectedBoss& giant = meet<ProtectedBoss>(Giant);
    const auto slide = [&](int times) {
        REQUIRE(until([&] { return giant.state() == ProtectedBoss::STATE_ATTACK_1; }));
        while (times-- > 0)
            giant.OnSwipe(true, {});
    };
    const auto bus = [&] { return display.GetBloodValue(*hero.schoolBus->blood); };
    slide(2);
    CHECK(until([&] { return giant.slides() == 1; }, 1));
    CHECK(until([&] { return bus() == 6; }));
    CHECK(display.bar == 1);
    slide(3);
    CHECK(giant.state() == ProtectedBoss::STATE_HURT);
    CHECK(display.bar < 1);
    CHECK(bus() == 6);
    CHECK(until([&] { return hero.m_playerState == PlayerState::dead; }, 15));
    CHECK(bus() == 0);
}

TEST_CASE_FIXTURE(BossFixture, "a skill hurts the giant once for each cast, however many of its parts touch him") {
    ProtectedBoss& giant = meet<ProtectedBoss>(Giant);
    Volume& part = *make("<node tag='Skill'><BoxTrigger/></node>").component<Volume>();
    const auto touch = [&] {
        REQUIRE(until([&] { return giant.state() == ProtectedBoss::STATE_ATTACK_1; }));
        hero.skillManager->playSkill = true;
        giant.node().componentBelow<ProtectedBossTrigger>()->volumeEntered(part);
        hero.skillManager->playSkill = false;
        return display.bar;
    };
    hero.skillManager->isProtectedBoss = true;
    const float afterFirst = touch();
    CHECK(afterFirst < 1);
    CHECK(touch() == afterFirst);
}

TEST_CASE_FIXTURE(BossFixture, "the chest leaves its rune in the middle lane, wherever it runs") {
    ReverseEnemy& chest = meet<ReverseEnemy>(Chest);
    REQUIRE(until([&] { return std::abs(chest.node().worldPosition().x) > 10; }, 20));
    chest.CreateMysteryBox();
    const Node& rune = *GameControl::self->items->children().nodes.back();
    CHECK(rune.name.ends_with("fushi"));
    CHECK(rune.worldPosition().x == doctest::Approx(0).epsilon(0.01));
}

TEST_CASE_FIXTURE(BossFixture, "a blow on the chest throws out a coin, also when the hero doesn't strike himself") {
    ReverseEnemy& chest = meet<ReverseEnemy>(Chest);
    const int before = Coins::self->count();
    Scoll::self->OnReverseEnemyHurt(*chest.node().below("target"), chest.node().worldPosition(), true);
    CHECK(Coins::self->count() == before + 1);
    CHECK(!hero.doingAttack);
}

TEST_CASE_FIXTURE(BossFixture, "the chest's random points fill its box, wherever it runs") {
    ReverseEnemy& chest = meet<ReverseEnemy>(Chest);
    REQUIRE(until([&] { return std::abs(chest.node().worldPosition().x) > 10; }, 20));
    const Node& contact = *chest.node().below("target");
    const BoxTrigger& box = *contact.component<BoxTrigger>();
    float left = 0, right = 0;  // in widths of the box
    for (int i = 0; i < 200; ++i) {
        const float aside = (chest.RandomPosition() - contact.worldPosition()).x / box.size.x;
        left = min(left, aside);
        right = max(right, aside);
    }
    CHECK((-0.5f <= left && left < -0.4f));
    CHECK((0.4f < right && right <= 0.5f));
}

TEST_CASE_FIXTURE(BossFixture, "the stone boss alternates its barrages, rages at the end, and dies once") {
    StoneBoss& elder = meet<StoneBoss>(Elder);
    REQUIRE(playUntil([&] { return elder.isOpen(); }));
    CHECK(display.warnings == 1);
    std::string barrages;
    const auto draw = [&] {
        barrages.clear();
        for (int i = 0; i < 60; ++i) {
            elder.InitAttackMode();
            barrages += elder.barrage() == StoneBoss::Barrage::Planes ? 'p' : 's';
        }
    };
    step(20);
    draw();
    CHECK(barrages.find("sss") == std::string::npos);
    CHECK(barrages.find("ppp") == std::string::npos);
    CHECK(barrages.find("ss") != std::string::npos);
    for (int blows = 0; blows < 100 && health() >= 0.2f; ++blows)
        elder.OnHurt({});
    draw();
    CHECK(barrages == std::string(60, 'p'));

    elder.PlayDeadAsSuperSkill();
    elder.PlayDeadAsSuperSkill();
    elder.OnHurt({});
    CHECK(until([&] { return won(); }));
    CHECK(hero.attribute->KillBossCount == 1);
    CHECK(hero.attribute->allKills() == 1);
    CHECK(hero.bossStone);
}

TEST_CASE_FIXTURE(BossFixture, "what the stone boss throws costs a heart and counts for the stars, but doesn't end the combo") {
    meet(Elder);
    display.endedCombos = 0;
    const int before = hero.attribute->CurHp();
    REQUIRE(until([&] { return hero.attribute->CurHp() < before; }, 40));
    CHECK(hero.attribute->CurHp() == before - 1);
    CHECK(hero.attribute->LostEnemy() == 1);
    CHECK(display.endedCombos == 0);
}

// They used to be aimed for the speed of his flight. Back at his own he never caught up with them, and the boss waited for ever.
TEST_CASE_FIXTURE(BossFixture, "what a running boss throws at a flying hero doesn't stay ahead of him afterwards") {
    meet(RunningElder);
    hero.wingControl->SetWingType(WING_RUSH, 1e6f);
    step(20 * 50);
    hero.wingControl->EndRush();
    std::vector<BossMissile*> thrown;
    road.eachBelow<BossMissile>([&](BossMissile& missile) { thrown.push_back(&missile); });
    CHECK(until(
        [&] {
            std::erase_if(thrown, [](const BossMissile* missile) { return !missile->inFlight(); });
            return thrown.empty();
        },
        10));
}

// The boss waits for them. A revived hero once ran after a plane for twelve seconds, with nothing to do.
TEST_CASE_FIXTURE(BossFixture, "what a running boss threw before the hero fell isn't far ahead of him when he is revived") {
    StoneBoss& elder = meet<StoneBoss>(RunningElder);
    REQUIRE(playUntil([&] { return elder.barrage() == StoneBoss::Barrage::Planes && !elder.CheckAllSmallStonesFree(); }));
    step(100);
    REQUIRE_FALSE(elder.CheckAllSmallStonesFree());
    hero.Dead(true);
    REQUIRE(until([&] { return display.deaths == 1; }));
    step(100);
    hero.Revive();
    CHECK(until([&] { return elder.CheckAllSmallStonesFree(); }, 2));
}

TEST_CASE("a hero who has grown beyond the level needs fewer blows for a forest boss") {
    int before = 1000;
    for (const int expected : {BossFixture::BLOW, BossFixture::BLOW * 9 / 10, BossFixture::BLOW * 3 / 4}) {
        BossFixture run;
        run.other = std::to_string(expected);
        const int blows = run.meet<ForestBoss>(BossFixture::Tree).GetBossLevel().hitPoint;
        CHECK(blows < before);
        before = blows;
    }
}

TEST_CASE_FIXTURE(BossFixture, "the finger that shows how to strike a forest boss comes when blows count, and not before") {
    constexpr int SLIDE = 5;
    StoneBoss& elder = meet<StoneBoss>(Elder);
    REQUIRE(playUntil([&] { return elder.isOpen(); }));
    CHECK(display.tip != SLIDE);
    elder.OnHurt({});
    CHECK(health() == 1);
    REQUIRE(until([&] { return display.tip == SLIDE; }, 2));
    elder.OnHurt({});
    CHECK(health() < 1);
}

TEST_CASE_FIXTURE(BossFixture, "the picture that a falling boss shakes comes to rest with him at the latest") {
    Node& figure = *meet(Elder).node().below("figure");
    const Vec2 atRest = ScreenShake::self->node().component<Camera>()->corner;
    REQUIRE(until([] { return smoothfollow::self->isBossAttack; }));
    figure.send("StartEffect");
    step(10);
    CHECK(ScreenShake::self->node().component<Camera>()->corner != atRest);
    figure.setActive(false);
    step(10);
    CHECK(ScreenShake::self->node().component<Camera>()->corner == atRest);
}

TEST_CASE_FIXTURE(BossFixture, "the tree boss stays shut while a runner lives, and offers the shield once") {
    TreeBoss& tree = meet<TreeBoss>(Tree);
    REQUIRE(until([&] { return hero.m_playerState == PlayerState::dead || tree.isOpen(); }, 40));
    CHECK_FALSE(tree.isOpen());
    REQUIRE(until([&] { return display.deaths == 1; }));
    hero.Revive();
    CHECK_FALSE(road.componentBelow<SmallEnemy>(false));
    REQUIRE(playUntil([&] { return won(); }));
    CHECK(display.warnings > 1);
    CHECK(display.shieldOffers == 1);
}

// Any skill used to clear them away.
TEST_CASE("of the hero's skills only the super skill breaks what a forest boss sends") {
    for (const BossFixture::Kind kind : {BossFixture::Tree, BossFixture::Elder}) {
        CAPTURE(int(kind));
        BossFixture run;
        run.meet(kind);
        Ref<Component> sent;
        const auto note = [&](Component& body) { sent = &body; };
        REQUIRE(run.until(
            [&] {
                Node& root = Stage::current().root();
                root.eachBelow<SmallEnemyTrigger>(note, false);
                root.eachBelow<SmallStoneTrigger>(note, false);
                root.eachBelow<SmallPlaneTrigger>(note, false);
                return bool(sent);
            },
            40));
        sent->volumeEntered(*run.make("<node tag='Skill'><BoxTrigger/></node>").component<Volume>());
        CHECK(sent->node().shown());
        sent->volumeEntered(*run.make("<node tag='SuperSkill'><BoxTrigger/></node>").component<Volume>());
        CHECK(!sent->node().shown());
    }
}

TEST_CASE_FIXTURE(BossFixture, "the holiday boss turns angry once, asks for taps only near its end, and dies of a finishing blow") {
    SpringBoss& beast = meet<SpringBoss>(Beast);
    REQUIRE(playUntil([&] { return beast.state() == SpringBoss::STATE_CALL; }));
    CHECK(display.bossHp == 700);
    REQUIRE(playUntil([&] { return !overlay.layouts.empty(); }));
    CHECK(display.bossHp <= 100);
    CHECK(display.angers == 1);
    answer(false);
    CHECK(until([&] { return hero.attribute->CurHp() == 2; }));
    REQUIRE(ItemsFactory::factory->UseItem(ITEM_PROTECT, 999));
    REQUIRE(playUntil([&] { return display.wins == 1; }));
    CHECK(!ItemsFactory::factory->models[int(ITEM_PROTECT)]->active());  // it would veil the winner
    CHECK(display.bossHp == 0);
    CHECK(display.saved == 1000);
}

TEST_CASE_FIXTURE(BossFixture, "a firecracker makes the holiday boss dizzy and hurts it") {
    display.angryAt.clear();
    SpringBoss& beast = meet<SpringBoss>(Beast);
    REQUIRE(playUntil([&] { return beast.state() == SpringBoss::STATE_CALL; }));
    REQUIRE(ItemsFactory::factory->UseItem(ITEM_FIRECRACKER, 0));
    CHECK(beast.state() == SpringBoss::STATE_DIZZY);
    std::set<int> heard;  // numbers of effects
    REQUIRE(until([&] {
        AudioManager::self->node().eachBelow<AudioSource>([&](AudioSource& source) {
            for (const RunEffect& effect : AudioManager::self->effects)
                if (source.isPlaying() && source.clip == effect.clip)
                    heard.insert(effect.number);
        });
        return !ItemsFactory::factory->CheckAItemUsed(ITEM_FIRECRACKER);
    }));
    CHECK((heard.contains(25) && heard.contains(29)));  // the rocket and its bang
    CHECK(display.bossHp == 700 - 5 * 40);
    step(3);
    CHECK(beast.node().child("target")->active());  // he has sat dizzy long enough
    CHECK(playUntil([&] { return won(); }));
}

TEST_CASE_FIXTURE(BossFixture, "the fleeing chest keeps its distance, and gives its treasures at the blows that the level names") {
    RunBoss& chest = meet(Chest);
    const auto ahead = [&] { return chest.node().worldPosition().z - at().z; };
    REQUIRE(until([&] { return ahead() < 80; }, 10));
    CHECK_FALSE(until([&] { return ahead() < 30 || ahead() > 100; }, 15));
    std::vector<int> dropped;
    for (int blow = 1; blow <= 6; ++blow) {
        chest.OnSwipe(true, chest.node().worldPosition());
        dropped.push_back(hero.attribute->CollectPropCount);
    }
    CHECK(dropped == std::vector{0, 1, 1, 1, 2, 2});
    CHECK(until([&] { return hero.attribute->CollectItemCount() == 2; }));
}

TEST_CASE_FIXTURE(BossFixture, "the seconds that a revival adds to the hunt for the chest don't shorten the time that is rated") {
    meet(Chest);
    REQUIRE(until([&] { return level.GetTmpCurLevelStars() == 5; }, 15));
    hero.Dead(true);
    REQUIRE(until([&] { return display.deaths == 1; }));
    hero.Revive();
    CHECK(level.GetTmpCurLevelStars() == 5);
}

TEST_CASE("a thrown stone passes its apex and arrives on time") {
    for (const float apex : {30.0f, -30.0f}) {
        const Parabola way(apex, -8, 2);
        float farthest = 0;
        for (float time = 0; time < 2; time += 0.01f)
            farthest = max(farthest, way.at(time) * (apex > 0 ? 1 : -1));
        CHECK(farthest == doctest::Approx(30).epsilon(0.01));
        CHECK(way.at(2) == doctest::Approx(-8).epsilon(0.001));
    }
    CHECK(Parabola(0, 10, 2).at(1) == 5);
}
