#include "game/run/PlayerTriggers.h"
#include "engine/scene/Description.h"

void PlayerTriggers::volumeEntered(Volume&) {}
void PlayerTriggers::describe(Description<PlayerTriggers>& d) { d.plain(); }
