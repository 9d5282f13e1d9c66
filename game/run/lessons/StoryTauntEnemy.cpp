#include "game/run/lessons/StoryTauntEnemy.h"
#include "engine/scene/Description.h"
#include "game/basics/RunRoad.h"
#include "game/runner/GameConfig.h"
#include "game/runner/Player.h"
#include "game/runner/figure/ModelControl.h"

void StoryTauntEnemy::Reset() {
    node().setActive(true);
    modelControl->PlaySelected();
    isStartRun = false;
}
void StoryTauntEnemy::StartRun() {
    isStartRun = true;
    modelControl->playRun();
}

void StoryTauntEnemy::fixedStep(float dt) {
    if (GameConfig::IsGamePause())
        return;
    if (!isStartRun) {
        if (!modelControl->isPlaying())
            modelControl->PlaySelected();
        return;
    }
    RunRoad::advance(node(), hero().curSpeed + runSpeed * dt);
    if (length(node().worldPosition() - hero().node().worldPosition()) >= hero().enemyVisibleDistance)
        leave();
}

void StoryTauntEnemy::DestroyHero() {
    if (carried && carried->parent().get() == &node()) {
        carried->setParent(*heroParent);
        carried->setLocalPosition({});
        carried->setLocalTurn({});
        carried->setLocalScale(1);
        carried->setActive(false);
    }
    carried = nullptr;
}
void StoryTauntEnemy::leave() {
    DestroyHero();
    isStartRun = false;
    node().setActive(false);
}

void StoryTauntEnemy::describe(Description<StoryTauntEnemy>& d) { FIELDS(d, runSpeed, modelControl, heroParent, carried); }
