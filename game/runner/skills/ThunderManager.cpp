#include "game/runner/skills/ThunderManager.h"
#include "engine/scene/Description.h"

void ThunderManager::describe(Description<ThunderManager>& d) { d.plain(); }
