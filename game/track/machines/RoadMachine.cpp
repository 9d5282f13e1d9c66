#include "game/track/machines/RoadMachine.h"
#include "game/run/GameConfig.h"

void RoadMachine::fixedStep(float dt) {
    if (!GameConfig::IsGamePause())
        work(dt);
}
