#include "game/runner/company/ChaseAccelerate.h"
#include "game/runner/Hero.h"

void ChaseAccelerate::SetAttribute(float maxMutiple, float accelerate, float duration) {
    if (!speedUp.running())
        speedUp.start(Hero::self->playTime, maxMutiple, accelerate, duration);
}
