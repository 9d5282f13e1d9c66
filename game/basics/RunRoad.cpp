#include "game/basics/RunRoad.h"

Ref<RunRoad> RunRoad::self;
