#include "game/title/AgeUI.h"
#include "engine/scene/Description.h"

void AgeUI::Show() { open(); }
void AgeUI::OnClickClose() { close(); }
void AgeUI::describe(Description<AgeUI>& d) { MESSAGES(d, OnClickClose); }
