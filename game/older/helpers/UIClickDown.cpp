#include "game/older/helpers/UIClickDown.h"
#include "engine/scene/Description.h"
#include "engine/scene/Stage.h"
#include "engine/widgets/Sprite.h"

void UIClickDown::animationStep(float dt) { click->setPicture(int((Stage::current().interfaceTime - dt) / timeGap) % 2 ? "touch" : "touch_down"); }

void UIClickDown::describe(Description<UIClickDown>& d) { FIELDS(d, timeGap, click); }
