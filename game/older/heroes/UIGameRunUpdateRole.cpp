#include "game/older/heroes/UIGameRunUpdateRole.h"
#include "engine/base/Text.h"
#include "engine/scene/Description.h"

void UIGameRunUpdateRole::announce(int, int hitPoints) {
    drift(0, "等级+1");
    drift(1, textOf("最大血值:{}", hitPoints));
}

void UIGameRunUpdateRole::describe(Description<UIGameRunUpdateRole>& d) { d.message("onClose", &UIGameRunUpdateRole::OnClose); }
