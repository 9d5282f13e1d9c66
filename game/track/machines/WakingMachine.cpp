#include "game/track/machines/WakingMachine.h"
#include "engine/draw/ClipPlayer.h"
#include "engine/scene/Description.h"
#include "game/run/AudioManager.h"

void WakingMachine::showWreck(bool broken) {
    normalCollider->setActive(false);
    if (!deadMode)
        return;
    relive->setActive(!broken);
    deadMode->setActive(broken);
}
void WakingMachine::Dead() {
    if (deadMode)
        showWreck(true);
}

void WakingMachine::enabled() {
    isActive = false;
    showWreck(false);
    ani->restart(wakeName, 0);
}
void WakingMachine::disabled() { cancel(&WakingMachine::OpenNormalAttack); }

void WakingMachine::volumeEntered(Volume&) {
    if (isActive)
        return;
    isActive = true;
    ani->restart(wakeName);
    if (!rollName.empty())
        ani->queue(rollName);
    after(ani->length(wakeName), &WakingMachine::OpenNormalAttack);
    AudioManager::PlayOnce(clip);
}
void WakingMachine::OpenNormalAttack() { normalCollider->setActive(true); }

void WakingMachine::describe(Description<WakingMachine>& d) { FIELDS(d, ani, wakeName, rollName, normalCollider, relive, deadMode, clip); }
