#include "game/prompts/CollectWeaponUI.h"
#include "engine/scene/Description.h"

void CollectWeaponUI::Show(WeaponId) { open(); }

void CollectWeaponUI::describe(Description<CollectWeaponUI>& d) { d.plain(); }
