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
    cancel(&WakingMachine::OpenNormalAttack);
    showWreck(true);
    if (const Ref<ClipPlayer> wreck = wreckPlayer())
        wreck->restart(wreck->defaultState()->name);
}

void WakingMachine::enabled() {
    isActive = false;
    showWreck(false);
    player().restart(wakeClip(), 0);
}
void WakingMachine::disabled() { cancel(&WakingMachine::OpenNormalAttack); }

void WakingMachine::volumeEntered(Volume&) {
    if (isActive)
        return;
    isActive = true;
    player().restart(wakeClip());
    if (normalCollider)
        after(player().length(wakeClip()), &WakingMachine::OpenNormalAttack);
    woke();
}

void WakingMachine::OpenNormalAttack() { normalCollider->setActive(true); }

void WakingMachine::describe(Description<WakingMachine>& d) { FIELDS(d, normalCollider, relive, deadMode); }
