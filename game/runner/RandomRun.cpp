#include "game/runner/RandomRun.h"
#include "engine/base/Random.h"
#include "game/runner/figure/ModelControl.h"

static constexpr float LEAST_WAIT = 5, MOST_WAIT = 10;

void RandomRun::Reset() {
    showRandomAction = false;
    ResetActionTime();
}

void RandomRun::ResetActionTime() {
    curSpaceTime = 0;
    totalSpaceTime = Random::current().range(LEAST_WAIT, MOST_WAIT);
}

void RandomRun::RandomAnimationLogic(ModelControl& model, float dt, bool busy) {
    if (busy)
        showRandomAction = false;
    if (!showRandomAction || (curActionTime += dt) < totalActionTime)
        return;
    showRandomAction = false;
    model.crossFade(model.of(model.runName));
}

void RandomRun::RandomRunLogic(ModelControl& model, float dt) {
    curSpaceTime = model.isPlaying(model.of(model.runName)) ? curSpaceTime + dt : 0;
    if (curSpaceTime < totalSpaceTime)
        return;
    ResetActionTime();
    if (const std::string& action = model.drawn(model.randomRunName); !action.empty()) {
        showRandomAction = true;
        curActionTime = 0;
        totalActionTime = model.length(action);
        model.crossFade(action);
    }
}
