#include "game/heroes/RoleDoubleGiftUI.h"
#include "engine/scene/Description.h"

void RoleDoubleGiftUI::Show() { open(Depth::onTop()); }

void RoleDoubleGiftUI::describe(Description<RoleDoubleGiftUI>& d) { d.plain(); }
