#include "game/track/machines/WakingMachine.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"

void WakingMachine::showWreck(bool broken) {
    if (normalCollider)
        normalCollider->setActive(false);
    if (!deadMode)
        return;
    relive->setActive(!broken);
    deadMode->setActive(broken);
}

void WakingMachine::Dead() {
    if (!deadMode)
        return;
    untilHit = 0;
    showWreck(true);
    if (const Ref<ClipPlayer> wreck = wreckPlayer())
        wreck->restart(wreck->defaultState()->name);
}

void WakingMachine::enabled() {
    isActive = false;
    untilHit = 0;
    showWreck(false);
    player().restart(wakeClip(), 0);
}

void WakingMachine::volumeEntered(Volume&) {
    if (isActive)
        return;
    isActive = true;
    player().restart(wakeClip());
    if (normalCollider)
        untilHit = player().length(wakeClip());
    woke();
}

void WakingMachine::work(float dt) {
    if (untilHit > 0 && (untilHit -= dt) <= 0)
        OpenNormalAttack();
}
void WakingMachine::OpenNormalAttack() { normalCollider->setActive(true); }

void WakingMachine::describe(Description<WakingMachine>& d) { FIELDS(d, normalCollider, relive, deadMode); }
