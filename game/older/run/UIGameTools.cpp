#include "game/older/run/UIGameTools.h"
#include "engine/scene/Description.h"

Ref<UIGameTools> UIGameTools::self;

void UIGameTools::describe(Description<UIGameTools>& d) { FIELDS(d, comboShowtime); }
