#include "game/run/ObstructTutorial.h"
#include "engine/scene/Description.h"

bool ObstructTutorial::IsCurrentType(int) const { return true; }
void ObstructTutorial::SetCurrentType(int) {}
float ObstructTutorial::GetSpeed(float) { return 0; }
void ObstructTutorial::Reset() { curType = 0; isSlowDown = false; }
void ObstructTutorial::describe(Description<ObstructTutorial>& d) { d.field("totalTime", &ObstructTutorial::totalTime); }
