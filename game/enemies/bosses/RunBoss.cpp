#include "game/enemies/bosses/RunBoss.h"
#include "engine/scene/Description.h"

void RunBoss::describe(Description<RunBoss>& d) { FIELDS(d, slowSpeed); }
