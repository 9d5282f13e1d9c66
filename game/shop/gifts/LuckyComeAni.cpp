#include "game/shop/gifts/LuckyComeAni.h"
#include "engine/scene/Description.h"

void LuckyComeAni::describe(Description<LuckyComeAni>& d) { d.plain(); }
