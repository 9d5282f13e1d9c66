#include "game/basics/Pooled.h"
#include "engine/scene/Description.h"

void Pooled::describe(Description<Pooled>& d) { d.plain(); }
