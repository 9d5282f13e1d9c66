#include "game/runner/PlayerShift.h"
#include "game/runner/Hero.h"

void PlayerShift::StartShift(float distance, float wholeTime, int fromLane, float wait) {
    Reset();
    totalTime = wholeTime;
    totalDistance = distance;
    preRoadIndex = fromLane;
    delay = wait;
    showAnimation = true;
    if (Hero::self)
        initPlayerPos = Hero::self->node().worldPosition();
}

// Covers s = (2D/T) t − (D/T²) t²: fast first, at rest after T.
void PlayerShift::Step(float dt) {
    if (delay > 0) {
        delay -= dt;
        return;
    }
    AnimationLogic(dt);
    const float covered =
        showAnimation ? time * (GetInitSpeed(totalDistance, totalTime) + GetAccelerate(totalDistance, totalTime) * time / 2) : totalDistance;
    deltaDistance = covered - preDistance;
    preDistance = covered;
}

void PlayerShift::AnimationLogic(float dt) {
    if (time < totalTime)
        time += dt;
    if (time >= totalTime)
        showAnimation = false;
}

void PlayerShift::Reset() {
    time = preDistance = 0;
    isReverse = false;
}

void PlayerShift::runBack(float distance) {
    totalDistance = distance;
    totalTime = time;
    Reset();
    isReverse = true;
}
