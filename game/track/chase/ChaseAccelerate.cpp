/*
 * Starts a timed speed-up at the hero's play time; a request during a running one is dropped.
 */
#include "game/track/chase/ChaseAccelerate.h"
#include "game/run/hero/Hero.h"

void ChaseAccelerate::SetAttribute(float maxMutiple, float accelerate, float duration) {
    if (!speedUp.running())
        speedUp.start(Hero::self->playTime, maxMutiple, accelerate, duration);
}
