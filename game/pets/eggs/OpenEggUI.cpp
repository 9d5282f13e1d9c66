#include "game/pets/eggs/OpenEggUI.h"
#include "engine/scene/Description.h"

void OpenEggUI::describe(Description<OpenEggUI>& d) { d.plain(); }
