#include "game/enemies/bosses/SpringBoss.h"
#include "engine/scene/Description.h"

void SpringBoss::Logic(float) {}
void SpringBoss::Initalization() {}
void SpringBoss::Restart() {}
void SpringBoss::ResetLastQTE() {}
void SpringBoss::Account() {}
void SpringBoss::SlowCameraAni(float) {}
void SpringBoss::LightingFirecracker() {}
void SpringBoss::EndFirecracker() {}
void SpringBoss::ResumeHeroAction() {}
void SpringBoss::OnSwipe(bool, Point) {}
void SpringBoss::describe(Description<SpringBoss>& d) { FIELDS(d, firecrackerTime); }
