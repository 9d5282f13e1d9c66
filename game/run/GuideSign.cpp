#include "game/run/GuideSign.h"
#include "engine/scene/Description.h"

void GuideSign::OnStart(int, Vec3, float) {}
void GuideSign::Logic(float) {}
void GuideSign::Reset() {}
void GuideSign::describe(Description<GuideSign>& d) { d.plain(); }
