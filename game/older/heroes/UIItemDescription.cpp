#include "game/older/heroes/UIItemDescription.h"
#include "engine/scene/Description.h"
#include "game/older/UITipShow.h"

void UIItemDescription::refuseUnfinished() { UITipShow::Show(UITipShow::SHOWINDEX_MISSIONUNCOMPLETE); }

void UIItemDescription::describe(Description<UIItemDescription>& d) { d.message("onBackToUpdatePropertyPanel", &UIItemDescription::OnClose); }
