#include "game/battle_screens/UIPVEFightAccount.h"
#include "engine/scene/Description.h"

void UIPVEFightAccount::describe(Description<UIPVEFightAccount>& d) { d.plain(); }
