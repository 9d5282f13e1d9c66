#include "game/activities/centre/ActivityUI.h"
#include "engine/scene/Description.h"

void ActivityUI::describe(Description<ActivityUI>& d) { d.plain(); }
