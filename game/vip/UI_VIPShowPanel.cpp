#include "game/vip/UI_VIPShowPanel.h"
#include "engine/scene/Description.h"

void UI_VIPShowPanel::describe(Description<UI_VIPShowPanel>& d) { d.plain(); }
