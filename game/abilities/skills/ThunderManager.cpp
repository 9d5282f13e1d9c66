#include "game/abilities/skills/ThunderManager.h"
#include "engine/scene/Description.h"

void ThunderManager::describe(Description<ThunderManager>& d) { d.plain(); }
