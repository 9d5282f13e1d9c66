#include "game/pets/eggs/EggRewardUI.h"
#include "engine/scene/Description.h"

void EggRewardUI::describe(Description<EggRewardUI>& d) { d.plain(); }
