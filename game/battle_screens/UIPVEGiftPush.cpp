#include "game/battle_screens/UIPVEGiftPush.h"
#include "engine/scene/Description.h"

void UIPVEGiftPush::describe(Description<UIPVEGiftPush>& d) { d.plain(); }
