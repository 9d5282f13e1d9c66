#include "game/heroes/PetDoubleGiftUI.h"
#include "engine/scene/Description.h"

void PetDoubleGiftUI::Show() { open(Depth::onTop()); }

void PetDoubleGiftUI::describe(Description<PetDoubleGiftUI>& d) { d.plain(); }
