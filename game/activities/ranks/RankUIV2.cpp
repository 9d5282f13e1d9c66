#include "game/activities/ranks/RankUIV2.h"
#include "engine/scene/Description.h"

void RankUIV2::describe(Description<RankUIV2>& d) { d.plain(); }
