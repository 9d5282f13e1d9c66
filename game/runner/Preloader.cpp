#include "game/runner/Preloader.h"
#include "engine/scene/Description.h"

void Preloader::describe(Description<Preloader>& d) { d.plain(); }
