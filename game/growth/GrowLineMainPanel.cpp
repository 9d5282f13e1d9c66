#include "game/growth/GrowLineMainPanel.h"
#include "engine/scene/Description.h"

void GrowLineMainPanel::Show(bool, int) { open(); }

void GrowLineMainPanel::describe(Description<GrowLineMainPanel>& d) { d.plain(); }
