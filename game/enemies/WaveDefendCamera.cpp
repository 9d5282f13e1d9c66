#include "game/enemies/WaveDefendCamera.h"
#include "engine/scene/Description.h"

void WaveDefendCamera::OnStart(CallBack_Void, CallBack_Void, CallBack_Void) {}
void WaveDefendCamera::describe(Description<WaveDefendCamera>& d) { d.plain(); }
