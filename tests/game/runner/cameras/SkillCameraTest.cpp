#include "game/runner/cameras/SkillCamera.h"
#include "engine/draw/Camera.h"
#include "game/core/GameEvents.h"
#include "game/runner/Player.h"
#include "game/runner/cameras/smoothfollow.h"
#include "tests/game/run/LevelFixture.h"

static Ref<Node> show(LevelFixture& run, CallBack_Void atEnd) {
    const Ref<Node> closeUp = ObjectPool::self->getObject("SkillCamera");
    closeUp->component<SkillCamera>()->SetSkillEvent(1, std::move(atEnd), true, 1);
    closeUp->setParent(run.road);
    closeUp->setWorldPosition(run.hero.node().worldPosition());
    closeUp->setActive(true);
    return closeUp;
}

TEST_CASE_FIXTURE(LevelFixture, "a close-up holds the hero, tells what he found, calls back once and lets him go") {
    struct Ear {
        int type = 0, id = -1;
        void OnPickUp(PickUpEvent& event) {
            type = event.type;
            id = event.id;
        }
    } ear;
    GameEventDispatcher::addListener(&ear, &Ear::OnPickUp);
    begin("<type>2</type><target>900</target>");
    int calls = 0;
    const Ref<Node> closeUp = show(*this, [&] { ++calls; });
    step(20);
    CHECK(hero.curSpeed == 0);
    CHECK(!smoothfollow::self->startCamera->inPlay());
    REQUIRE(until([&] { return calls > 0; }));
    step(10);
    CHECK(calls == 1);
    CHECK(ear.type == PickUpEvent::TYPE_WEAPON);
    CHECK(ear.id == 1);
    CHECK(!closeUp->active());
    CHECK(hero.curSpeed > 0);
    CHECK(smoothfollow::self->startCamera->inPlay());
    GameEventDispatcher::removeListener(&ear, &Ear::OnPickUp);
}
// It used to let the camera go, which then came nearer to him.
TEST_CASE_FIXTURE(LevelFixture, "a close-up that ends where the hero has stopped to fight leaves the camera in its place") {
    begin("<type>2</type><target>900</target>");
    step(50);
    const auto behind = [&] { return hero.node().worldPosition().z - smoothfollow::self->node().worldPosition().z; };
    hero.stopToFight();
    step(50);
    const double held = behind();
    bool over = false;
    show(*this, [&] { over = true; });
    REQUIRE(until([&] { return over; }));
    step(50);
    CHECK(behind() == doctest::Approx(held).epsilon(0.001));
}
