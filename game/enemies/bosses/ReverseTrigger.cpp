#include "game/enemies/bosses/ReverseTrigger.h"
#include "engine/base/Random.h"
#include "engine/scene/Description.h"
#include "engine/scene/Routine.h"
#include "game/enemies/bosses/ReverseEnemy.h"
#include "game/runner/GameConfig.h"

static constexpr float LEAST_WAIT = 5, MOST_WAIT = 7;

void ReverseTrigger::volumeEntered(Volume&) { node().componentAbove<ReverseEnemy>()->isMaxSpeed = sideType == TYPE_NEAR; }

Routine ReverseTrigger::ShowYiJiBiSha() {
    AWAIT(seconds(Random::current().range(LEAST_WAIT, MOST_WAIT)));
    GameConfig::gameInterface->setToolsIndex(ITEM_MUSTKILL, 0);
}

void ReverseTrigger::describe(Description<ReverseTrigger>& d) { FIELDS(d, sideType); }
