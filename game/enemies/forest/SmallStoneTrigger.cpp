#include "game/enemies/forest/SmallStoneTrigger.h"
#include "engine/scene/Description.h"
#include "engine/world/Volume.h"
#include "game/enemies/forest/BossMissile.h"

void SmallStoneTrigger::volumeEntered(Volume& other) { node().componentAbove<BossMissile>()->meet(other.node()); }

void SmallStoneTrigger::describe(Description<SmallStoneTrigger>& d) { d.plain(); }
