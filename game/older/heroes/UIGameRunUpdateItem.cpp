#include "game/older/heroes/UIGameRunUpdateItem.h"
#include "engine/scene/Description.h"

void UIGameRunUpdateItem::describe(Description<UIGameRunUpdateItem>& d) { d.message("onClose", &UIGameRunUpdateItem::OnClose); }
