#include "game/track/SchoolBus.h"
#include "engine/scene/Description.h"
#include "game/enemies/bosses/ProtectedBossQTE.h"

void SchoolBus::Logic(float) {}
void SchoolBus::OnStart() {}
void SchoolBus::OnQteStart() {}
void SchoolBus::Init() {}
void SchoolBus::Restart() {}
void SchoolBus::InitBoss() {}
bool SchoolBus::OnHurt(int, bool) { return false; }
Ref<ProtectedBossQTE> SchoolBus::GetBossQTE() const { return {}; }
void SchoolBus::describe(Description<SchoolBus>& d) { FIELDS(d, blood); }
