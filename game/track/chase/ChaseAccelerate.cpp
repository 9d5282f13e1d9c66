#include "game/track/chase/ChaseAccelerate.h"
#include "game/run/hero/Player.h"

void ChaseAccelerate::SetAttribute(float maxMutiple, float accelerate, float duration) {
    if (!speedUp.running())
        speedUp.start(Player::self->playTime, maxMutiple, accelerate, duration);
}
