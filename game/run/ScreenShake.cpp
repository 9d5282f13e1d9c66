#include "game/run/ScreenShake.h"
#include "engine/scene/Description.h"

Ref<ScreenShake> ScreenShake::self;
void ScreenShake::StartEffect() {}
void ScreenShake::StartUpDownEffect() {}
void ScreenShake::Reset() {}
void ScreenShake::describe(Description<ScreenShake>& d) { d.plain(); }
