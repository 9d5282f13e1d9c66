#include "game/events/NewYearActivityBuyPanel.h"
#include "engine/scene/Description.h"

void NewYearActivityBuyPanel::Show() { open(Depth::onTop()); }

void NewYearActivityBuyPanel::describe(Description<NewYearActivityBuyPanel>& d) { d.plain(); }
