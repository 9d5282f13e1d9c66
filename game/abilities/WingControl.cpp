#include "game/abilities/WingControl.h"
#include "engine/scene/Description.h"

void WingControl::SetWingType(WingType type, float value) { wingType = type; wingValue = value; }
void WingControl::ReduceWingValue(float value) {
    wingValue -= value;
    if (wingValue <= 0)
        CloseWingEffect();
}
void WingControl::CloseWingEffect() { wingValue = 0; wingType = WING_NONE; }
void WingControl::describe(Description<WingControl>& d) {
    d.field("rushSpeed", &WingControl::rushSpeed).field("rushHeight", &WingControl::rushHeight)
        .field("rushDistance", &WingControl::rushDistance).field("effect", &WingControl::effect);
}
