#include "game/enemies/bosses/ProtectedBossQTE.h"
#include "engine/scene/Description.h"

void ProtectedBossQTE::Initalization() {}
void ProtectedBossQTE::Logic(float) {}
void ProtectedBossQTE::Reset() {}
void ProtectedBossQTE::Revive() {}
void ProtectedBossQTE::PauseAnimation() {}
void ProtectedBossQTE::ResumeAnimation() {}
void ProtectedBossQTE::SlowCameraAni(float) {}
void ProtectedBossQTE::describe(Description<ProtectedBossQTE>& d) { FIELDS(d, slowSpeed); }
