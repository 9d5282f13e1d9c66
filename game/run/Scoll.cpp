#include "game/run/Scoll.h"
#include "engine/scene/Description.h"

Ref<Scoll> Scoll::self;
void Scoll::describe(Description<Scoll>& d) { d.plain(); }
