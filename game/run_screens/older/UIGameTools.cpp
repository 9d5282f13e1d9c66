/*
 * Defines the shared reference `self` and binds comboShowtime as a field.
 */
#include "game/run_screens/older/UIGameTools.h"
#include "engine/scene/Description.h"

Ref<UIGameTools> UIGameTools::self;

void UIGameTools::describe(Description<UIGameTools>& d) { d.field("comboShowtime", &UIGameTools::comboShowtime); }
