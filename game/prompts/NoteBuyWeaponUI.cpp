#include "game/prompts/NoteBuyWeaponUI.h"
#include "engine/scene/Description.h"

void NoteBuyWeaponUI::Show(WeaponId, const CallBack_Void&) { open(Depth::onTop()); }

void NoteBuyWeaponUI::describe(Description<NoteBuyWeaponUI>& d) { d.plain(); }
