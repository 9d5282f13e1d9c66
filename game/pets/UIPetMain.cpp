#include "game/pets/UIPetMain.h"
#include "engine/scene/Description.h"

void UIPetMain::describe(Description<UIPetMain>& d) { d.plain(); }
