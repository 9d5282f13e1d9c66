#include "game/battle_screens/UIPVEGameRun.h"
#include "engine/scene/Description.h"

void UIPVEGameRun::describe(Description<UIPVEGameRun>& d) { d.plain(); }
