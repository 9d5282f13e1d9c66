#include "game/run/RandomRun.h"
#include "engine/base/Random.h"
#include "game/abilities/ModelControl.h"

static constexpr float LEAST_WAIT = 5, MOST_WAIT = 10;

void RandomRun::Reset() {
    showRandomAction = false;
    curSpaceTime = 0;
    totalSpaceTime = Random::current().range(LEAST_WAIT, MOST_WAIT);
}

void RandomRun::step(ModelControl& model, float dt, bool busy) {
    const std::string& run = model.of(model.runName);
    if (showRandomAction) {
        curActionTime += dt;
        if (busy)
            showRandomAction = false;
        else if (curActionTime >= totalActionTime) {
            showRandomAction = false;
            model.crossFade(run);
        }
        return;
    }
    curSpaceTime = model.isPlaying(run) ? curSpaceTime + dt : 0;
    if (curSpaceTime < totalSpaceTime)
        return;
    Reset();
    if (const std::string& action = model.drawn(model.randomRunName); !action.empty()) {
        showRandomAction = true;
        curActionTime = 0;
        totalActionTime = model.length(action);
        model.crossFade(action);
    }
}
