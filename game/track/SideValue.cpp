#include "game/track/SideValue.h"
#include "engine/scene/Description.h"

void SideFloatValue::describe(Description<SideFloatValue>& d) { d.field("min", &SideFloatValue::min).field("max", &SideFloatValue::max); }
void SideIntValue::describe(Description<SideIntValue>& d) { d.field("min", &SideIntValue::min).field("max", &SideIntValue::max); }
void KeyFrame::describe(Description<KeyFrame>& d) { d.field("keyFrame", &KeyFrame::keyFrame).field("totalFrame", &KeyFrame::totalFrame); }
