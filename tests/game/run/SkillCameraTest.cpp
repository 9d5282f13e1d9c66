#include "game/run/cameras/SkillCamera.h"
#include "engine/draw/Camera.h"
#include "game/core/GameEvents.h"
#include "game/run/cameras/smoothfollow.h"
#include "game/run/hero/Player.h"
#include "tests/game/run/LevelFixture.h"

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
    const Ref<Node> closeUp = ObjectPool::self->getObject("SkillCamera");
    REQUIRE(closeUp);
    int calls = 0;
    closeUp->component<SkillCamera>()->SetSkillEvent(1, [&] { ++calls; }, true, 1);
    closeUp->setParent(road);
    closeUp->setWorldPosition(hero.node().worldPosition());
    closeUp->setActive(true);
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
