/*
 * Lays triggers on a bare road and checks what they do to the hero who runs into them:
 * checkpoints, lessons, signposts, speed plates and places where enemies stand. RoadFixture puts a
 * volume ahead of him, and a number of steps carries him in. Other tests follow the camera, which
 * must keep him steady in the picture while the view changes, and the nodes of single sounds. The
 * steps have fixed lengths, so the distances and the waiting times belong together.
 */
#include "engine/base/Text.h"
#include "engine/draw/Camera.h"
#include "engine/sound/AudioSource.h"
#include "game/basics/AudioManager.h"
#include "game/run/lessons/TutorialManager.h"
#include "game/run/road/RoadManager.h"
#include "game/runner/GuideSign.h"
#include "game/runner/ObstructTutorial.h"
#include "game/runner/Player.h"
#include "game/runner/PlayerAttribute.h"
#include "game/runner/cameras/smoothfollow.h"
#include "game/runner/items/ItemsFactory.h"
#include "game/runner/skills/SkillGiant.h"
#include "tests/game/run/RunFixture.h"
#include <cmath>
#include <doctest/doctest.h>

namespace {
struct RoadFixture : RunFixture {
    // A volume across the road, so far ahead of him.
    Node& put(const std::string& what, float ahead, const std::string& attributes = "layer='Marker'", int deep = 4) {
        Node& node = make(textOf("<node {}><BoxTrigger size='60 40 {}'/>{}</node>", attributes, deep, what));
        // Counted from where he is now, so a volume can be put down in the middle of a run and
        // still lie ahead.
        node.setLocalPosition({0, 0, at().z + ahead});
        return node;
    }
};
}  // namespace

TEST_CASE_FIXTURE(RoadFixture, "a checkpoint is where he comes back: its first child, or itself") {
    put("<node name='revive' at='0 0 30'/>", 20, "layer='Marker' tag='end' name='end'");
    step(30);
    // Kept as a number, since the next checkpoint overwrites the place.
    const double first = hero.reviveTrans.z;
    CHECK(first > at().z - 100);
    // Without a child the volume's own position counts.
    const Node& plain = put("", 20, "layer='Marker' tag='end' name='end'");
    step(30);
    CHECK(hero.reviveTrans.z == plain.worldPosition().z);
    CHECK(hero.reviveTrans.z != first);
}
TEST_CASE_FIXTURE(RoadFixture, "a checkpoint behind a lesson heals him and ends the road's protection") {
    RoadManager::self->isPlayerProtect = true;
    hero.OnHurt(2);
    put("<SaveDataTrigger/>", 20);
    step(30);
    CHECK(hero.attribute->CurHp() == 3);
    CHECK(!RoadManager::self->isPlayerProtect);
}

TEST_CASE_FIXTURE(RoadFixture, "a lesson stops him until he makes the move that it teaches, and no other") {
    const struct {
        const char* name;
        TutorialType type;
        Gesture wrong, right;
        int tip;
    } lessons[] = {
        {"left", TutorialType::TYPE_PLAYER_LEFT, Gesture::up, Gesture::left, 2},
        {"right", TutorialType::TYPE_PLAYER_RIGHT, Gesture::left, Gesture::right, 3},
        {"up", TutorialType::TYPE_PLAYER_UP, Gesture::down, Gesture::up, 0},
        {"down", TutorialType::TYPE_PLAYER_DOWN, Gesture::right, Gesture::down, 1},
    };
    RoadManager::self->isPlayerProtect = true;
    for (const auto& lesson : lessons) {
        CAPTURE(lesson.name);
        // The volume is 45 deep instead of the usual 4.
        Node& spot = put(textOf("<TutorialTrigger type='{}'/>", lesson.name), 40, "layer='Marker'", 45);
        REQUIRE(until([&] { return hero.curSpeed == 0; }, 2));
        CHECK(screens.tip == lesson.tip);
        const Vec3 stands = at();
        swipe(lesson.wrong);
        step(20);
        // Compared exactly: while the lesson holds him, the wrong move may not shift him at all,
        // neither forward nor to the side.
        CHECK(at() == stands);
        REQUIRE(hero.tutorialManager->IsTutorial(lesson.type));
        hero.tutorialManager->AddTutorialType(lesson.type);  // as the input tells it
        swipe(lesson.right);
        step(20);
        CHECK(at().z > stands.z + 30);
        CHECK(screens.tip == -1);
        step(30);
        // Leaves nothing of this lesson on the road when the next one is put down.
        spot.destroy();
    }
}
TEST_CASE_FIXTURE(RoadFixture, "a giant who passes a lesson isn't held by it later") {
    RoadManager::self->isPlayerProtect = true;
    put("<TutorialTrigger type='up'/>", 40, "layer='Marker'", 45);
    ItemsFactory::factory->UseItem(ITEM_SHAPECHANGED, 1);
    hero.playerSpeed = 200;
    // The slowing down begins for the giant too. It must not take hold once she has her usual
    // shape again, which is why the test waits for the end of the shape and then some steps more.
    REQUIRE(until([&] { return hero.obstructTutorial->isSlowDown; }));
    REQUIRE(until([&] { return !ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED); }));
    step(50);
    CHECK(hero.curSpeed > 0);
}
TEST_CASE_FIXTURE(RoadFixture, "who dies in a lesson comes back to it in the lane that it expects") {
    RoadManager::self->isPlayerProtect = true;
    put("<TutorialTrigger type='left'/>", 40, "layer='Marker'", 45);
    REQUIRE(until([&] { return hero.obstructTutorial->isSlowDown; }));
    hero.Dead(true);
    REQUIRE(until([&] { return hero.m_playerState == PlayerState::normal; }));
    swipe(Gesture::left);
    step(2);
    // Lanes count from the left, with 1 in the middle. A lesson in moving left needs him in lane
    // 2, from where one swipe brings him to 1. Had he come back in the middle, the swipe would
    // have taken him to 0.
    CHECK(hero.roadIndex == 1);
}
TEST_CASE_FIXTURE(RoadFixture, "what was taught is not taught again in the same run") {
    hero.tutorialManager->EnterTutoral(TutorialType::TYPE_PLAYER_UP);
    hero.tutorialManager->AddTutorialType(TutorialType::TYPE_PLAYER_UP);
    // The move has been made, so entering the lesson again has no effect until Reset forgets it.
    hero.tutorialManager->EnterTutoral(TutorialType::TYPE_PLAYER_UP);
    CHECK(!hero.tutorialManager->IsTutorial(TutorialType::TYPE_PLAYER_UP));
    hero.tutorialManager->Reset();
    hero.tutorialManager->EnterTutoral(TutorialType::TYPE_PLAYER_UP);
    CHECK(hero.tutorialManager->IsTutorial(TutorialType::TYPE_PLAYER_UP));
}

TEST_CASE_FIXTURE(RoadFixture, "a signpost leads him to its lane, and one that points nowhere doesn't hold him") {
    // Only the mirrored sign leads to the left, to -12. The turned one and the plain one both end
    // at 12, and the plain one comes last, so that he has to cross the road from the left for it.
    for (const char* sign : {"turn='0 90 0'", "scale='-1 1 1'", ""}) {
        CAPTURE(sign);
        put("<GuideSignTrigger speed='60'/>", 20, textOf("layer='Track' {}", sign));
        REQUIRE(until([&] { return hero.guideSign->CheckEffect(); }, 1));
        const float z = at().z;
        REQUIRE(until([&] { return !hero.guideSign->CheckEffect(); }, 2));
        CHECK(at().x == doctest::Approx(sign[0] == 's' ? -12 : 12));
        // While he is led to the lane he hardly gets ahead.
        CHECK(at().z - z < 10);
        // Once the sign lets go, the lanes must be free for his swipes again.
        CHECK(!hero.isRoadLocked());
    }
}

// She is as wide as the road. Leaving the plate used to free her lanes.
TEST_CASE_FIXTURE(RoadFixture, "a giant keeps to the middle of the road, also behind a speed plate, until she shrinks") {
    hero.node().component<SkillGiant>()->OnStart(1, false);
    put("<AccelerateZoneTrigger/>", 30, "layer='Track'");
    step(30);
    // She must still be a giant behind the plate, or the swipe that follows would prove nothing.
    REQUIRE(ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED));
    swipe(Gesture::left);
    step(2);
    CHECK(hero.roadIndex == 1);
    REQUIRE(until([&] { return !ItemsFactory::factory->CheckAItemUsed(ITEM_SHAPECHANGED); }));
    swipe(Gesture::left);
    step(2);
    // The same swipe works once she has shrunk, so it was the shape that held her.
    CHECK(hero.roadIndex == 0);
}

TEST_CASE_FIXTURE(RoadFixture, "where enemies stand he runs in the middle and is seen from closer by; behind them as before") {
    // He leaves the middle first; otherwise his place there would say nothing about the trigger.
    swipe(Gesture::right);
    step(3);
    put("<TouchChangedTrigger/>", 10);
    step(30);
    CHECK(hero.isEnemyRoadTouchMode);
    CHECK(at().x == doctest::Approx(0));
    CHECK(smoothfollow::self->curAttribute().distance == 24);
    put("<TouchChangedTrigger touchMode='exit'/>", 10);
    step(20);
    CHECK(!hero.isEnemyRoadTouchMode);
    CHECK(smoothfollow::self->curAttribute().distance == 45);
}

// The rig needs some steps to its new place, and moves fastest in the first. He leapt up the picture, and was half as large or twice.
TEST_CASE_FIXTURE(RoadFixture, "he keeps his place and his size in the picture while the view changes for enemies, and back") {
    const Camera& camera = *smoothfollow::self->startCamera;
    // A share of the picture's height, so the limits below don't depend on the size of the screen.
    const auto height = [&](float above) { return camera.toPixel(hero.node().worldPosition() + Vec3{0, above, 0}).y / float(screen.height()); };
    step(50);
    for (const bool enemies : {true, false}) {
        CAPTURE(enemies);
        float soles = height(0), size = height(Scale::BODY_HEIGHT) - soles;
        // His head and the camera's mode are switched before the same step, so both changes run
        // side by side.
        hero.SetHeadPosition(enemies);
        smoothfollow::self->SetTouchMode(enemies);
        for (int i = 0; i < 50; ++i) {
            step();
            const float now = height(0), tall = height(Scale::BODY_HEIGHT) - now;
            // Compared with the step before and not with the start: a slow drift is allowed, a
            // leap is not. In a picture 720 pixels high, 0.015 is about 11 pixels a step.
            CHECK(std::abs(now - soles) < 0.015f);
            CHECK(tall / size == doctest::Approx(1).epsilon(0.03));
            // This step becomes the measure for the next.
            soles = now;
            size = tall;
        }
        CHECK(camera.fieldOfView == (enemies ? 90 : 60));
    }
}

TEST_CASE_FIXTURE(RoadFixture, "single sounds leave nothing behind, and none outlives a new start") {
    const auto sound = [&] {
        Node& node = make("<node><AudioSource/></node>");
        AudioManager::AddSound(node.component<AudioSource>());
        // A reference turns empty when its node is destroyed, so the test can ask afterwards
        // whether anything is left.
        return Ref<Node>(&node);
    };
    const Ref<Node> first = sound(), second = sound();
    step(2);
    CHECK(!first);
    CHECK(!second);
    const Ref<Node> third = sound();
    // No step comes between this and the check, so the node must be gone at once.
    AudioManager::ClearAll();
    CHECK(!third);
}
TEST_CASE_FIXTURE(RoadFixture, "a clip's event leads the camera aside, up and back") {
    step(100);
    // Measured from the hero, because he runs on while the camera moves.
    const auto fromHero = [&] { return smoothfollow::self->node().worldPosition() - hero.node().worldPosition(); };
    const Vec3 usual = fromHero();
    make("<node><DeadCamera shift='10' height='20' distance='30'/></node>").send("SetCameraMove");
    step(150);
    // The shift goes to x, the height to y and the distance backwards along z: 10, 20 and -30 on
    // top of the usual place. After 150 steps the camera may still be up to two units off.
    CHECK(length(fromHero() - usual - Vec3{10, 20, -30}) < 2);
}
