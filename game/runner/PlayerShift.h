#pragma once
#include "engine/base/Vec.h"

// One lane change: a slide to the side that starts fast and comes to rest. The hero, the thief he chases
// and the fleeing boss have one each. Its owner calls Step once in each fixed step and moves himself by
// `deltaDistance`. `preRoadIndex` is the lane he came from.
class PlayerShift {
public:
    explicit PlayerShift(float totalTime = 0.2f) : totalTime(totalTime) {}

    float totalTime;                           // of a whole change
    float totalDistance = 0;                   // below 0: to the left
    float preDistance = 0, deltaDistance = 0;  // covered up to this step, and in it
    bool showAnimation = false;                // a change is under way
    float delay = 0;                           // before it moves
    int preRoadIndex = 1;
    Point initPlayerPos;  // where the hero stood when it began, whoever owns it

    void StartShift(float distance, float time, int fromLane, float delay);
    void Step(float dt);
    void AnimationLogic(float dt);  // only the clock: ends the change when its time is up
    static float GetInitSpeed(float distance, float time) { return 2 * distance / time; }
    static float GetAccelerate(float distance, float time) { return -2 * distance / (time * time); }
    void Reset();  // its progress only; each StartShift begins with it
    void Stop() {
        showAnimation = false;
        deltaDistance = 0;
    }
    void runBack(float distance);  // the same time, this way
    bool reversed() const { return isReverse; }

private:
    float time = 0;
    bool isReverse = false;
};
