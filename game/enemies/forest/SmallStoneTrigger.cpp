#include "game/enemies/forest/SmallStoneTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/enemies/forest/ForestBossStone.h"

void SmallStoneTrigger::volumeEntered(Volume& other) { node().componentAbove<ForestBossStone>()->meet(other.node()); }

void SmallStoneTrigger::describe(Description<SmallStoneTrigger>& d) { d.plain(); }
