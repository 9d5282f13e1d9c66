#include "game/activities/channel/UIChannelActivityMainPanel.h"
#include "engine/scene/Description.h"

void UIChannelActivityMainPanel::describe(Description<UIChannelActivityMainPanel>& d) { d.plain(); }
