#include "game/older/levels/DailyLevelItemUI.h"
#include "engine/scene/Description.h"

void DailyLevelItemUI::describe(Description<DailyLevelItemUI>& d) { d.plain(); }
