#include "game/runner/SpeedUp.h"

using enum SpeedUp::AccelerateType;

void SpeedUp::start(float from, float top, float rate, float seconds) {
    accelerateType = Type_Up;
    showEffect = true;
    accelerate = rate;
    duration = seconds;
    curTime = 0;
    playerMutiple = from;
    deltaMutiple = top - from;
}

float SpeedUp::step(float dt) {
    if (accelerateType == Type_Still) {
        if (curTime < duration) {
            curTime += dt;
            return playerMutiple + deltaMutiple;
        }
        accelerateType = Type_Down;
        curTime = 0;
    }
    curTime += dt;
    const float covered = 0.5f * accelerate * curTime * curTime;
    if (accelerateType == Type_Down) {  // It drops back at once, and one last small swell ends it.
        const float more = curTime * deltaMutiple - covered;
        showEffect = more > 0;
        return showEffect ? playerMutiple + more : 1;
    }
    if (covered < deltaMutiple)
        return playerMutiple + covered;
    accelerateType = Type_Still;
    curTime = 0;
    return playerMutiple + deltaMutiple;
}
