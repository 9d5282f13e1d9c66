#include "game/track/traps/Trap01Trigger.h"
#include "engine/scene/Description.h"

void Trap01Trigger::describe(Description<Trap01Trigger>& d) { d.field("isHigh", &Trap01Trigger::isHigh); }
