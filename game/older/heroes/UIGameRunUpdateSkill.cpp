#include "game/older/heroes/UIGameRunUpdateSkill.h"
#include "engine/scene/Description.h"

void UIGameRunUpdateSkill::describe(Description<UIGameRunUpdateSkill>& d) { d.plain(); }
