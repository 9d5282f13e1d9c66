#pragma once
#include "game/runner/SpeedUp.h"

// The thief's speed-up, which rises, holds and falls like the hero's.
class ChaseAccelerate {
public:
    void SetAttribute(float maxMutiple, float accelerate, float duration);      // ignored while one runs
    float Logic(float dt) { return speedUp.running() ? speedUp.step(dt) : 1; }  // returns his speed factor
    void Reset() { speedUp.stop(); }
    bool CheckEffect() const { return speedUp.running(); }

private:
    SpeedUp speedUp;
};
