#include "game/activities/channel/ActivityButtonsMain.h"
#include "engine/scene/Description.h"

void ActivityButtonsMain::describe(Description<ActivityButtonsMain>& d) { d.plain(); }
