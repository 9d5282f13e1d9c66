#include "game/activities/cups/PrizeCupMainPanel.h"
#include "engine/scene/Description.h"

void PrizeCupMainPanel::describe(Description<PrizeCupMainPanel>& d) { d.plain(); }
