#include "game/events/tree/ActivityChristmasMainPanel.h"
#include "engine/scene/Description.h"

void ActivityChristmasMainPanel::describe(Description<ActivityChristmasMainPanel>& d) { d.plain(); }
