#include "game/basics/SideValue.h"
#include "engine/scene/Description.h"

void SideFloatValue::describe(Description<SideFloatValue>& d) { FIELDS(d, min, max); }
void SideIntValue::describe(Description<SideIntValue>& d) { FIELDS(d, min, max); }
void KeyFrame::describe(Description<KeyFrame>& d) { FIELDS(d, keyFrame, totalFrame); }
