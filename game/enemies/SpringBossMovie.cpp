#include "game/enemies/SpringBossMovie.h"
#include "engine/scene/Description.h"

void SpringBossMovie::Initalization() {}
void SpringBossMovie::Logic(float) {}
void SpringBossMovie::Reset() {}
void SpringBossMovie::describe(Description<SpringBossMovie>& d) { d.field("camera", &SpringBossMovie::camera); }
