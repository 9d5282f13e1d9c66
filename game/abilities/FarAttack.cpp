#include "game/abilities/FarAttack.h"
#include "engine/scene/Description.h"

void FarAttack::describe(Description<FarAttack>& d) { d.plain(); }
