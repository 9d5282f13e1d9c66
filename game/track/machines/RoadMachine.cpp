/*
 * Skips work() during a pause, so times summed up there stand still too.
 */
#include "game/track/machines/RoadMachine.h"
#include "game/runner/GameConfig.h"

void RoadMachine::fixedStep(float dt) {
    if (!GameConfig::IsGamePause())
        work(dt);
}
