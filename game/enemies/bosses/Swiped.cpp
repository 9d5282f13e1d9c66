#include "game/enemies/bosses/Swiped.h"
#include "engine/scene/Description.h"

void Swiped::describe(Description<Swiped>& d) { d.plain(); }
