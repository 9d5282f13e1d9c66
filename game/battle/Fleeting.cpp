#include "game/battle/Fleeting.h"
#include "engine/scene/Description.h"
#include "engine/scene/Node.h"

void Fleeting::vanish() { node().destroy(); }

void Fleeting::describe(Description<Fleeting>& d) { FIELDS(d, lifeTime); }
