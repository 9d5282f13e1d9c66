#include "game/basics/RunLevel.h"
#include "engine/scene/Description.h"

Ref<RunLevel> RunLevel::self;
void RunLevel::describe(Description<RunLevel>& d) { d.plain(); }
