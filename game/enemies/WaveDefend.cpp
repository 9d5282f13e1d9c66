#include "game/enemies/WaveDefend.h"
#include "engine/scene/Description.h"

void WaveDefend::OnStart(Point, float) {}
void WaveDefend::Logic(float) {}
void WaveDefend::Reset() {}
bool WaveDefend::CheckPlayerMove() const { return false; }
void WaveDefend::describe(Description<WaveDefend>& d) { d.plain(); }
