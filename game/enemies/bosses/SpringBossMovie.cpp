#include "game/enemies/bosses/SpringBossMovie.h"
#include "engine/scene/Description.h"

void SpringBossMovie::Initalization() {}
void SpringBossMovie::Logic(float) {}
void SpringBossMovie::Reset() {}
void SpringBossMovie::describe(Description<SpringBossMovie>& d) { FIELDS(d, camera); }
