#include "game/sdk/CheckLUG.h"
#include "engine/scene/Description.h"

void CheckLUG::describe(Description<CheckLUG>& d) { d.plain(); }
