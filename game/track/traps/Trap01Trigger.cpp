#include "game/track/traps/Trap01Trigger.h"
#include "engine/scene/Description.h"

void Trap01Trigger::describe(Description<Trap01Trigger>& d) { FIELDS(d, isHigh); }
