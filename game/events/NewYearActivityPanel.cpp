#include "game/events/NewYearActivityPanel.h"
#include "engine/scene/Description.h"

void NewYearActivityPanel::Show() { open(); }

void NewYearActivityPanel::describe(Description<NewYearActivityPanel>& d) { d.plain(); }
