#include "game/older/heroes/UISkillUpdateProperty.h"
#include "engine/scene/Description.h"

void UISkillUpdateProperty::describe(Description<UISkillUpdateProperty>& d) {
    d.message("onBackToUpdatePropertyPanel", &UISkillUpdateProperty::OnClose);
}
