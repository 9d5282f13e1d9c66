#include "game/battle_screens/UIPVESelect.h"
#include "engine/scene/Description.h"

void UIPVESelect::describe(Description<UIPVESelect>& d) { d.plain(); }
