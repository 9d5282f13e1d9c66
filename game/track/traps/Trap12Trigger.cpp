/*
 * TrapTrigger returns at once for `Anyhow`, so the `Wound` is never dealt.
 */
#include "game/track/traps/Trap12Trigger.h"
#include "engine/scene/Description.h"

void Trap12Trigger::describe(Description<Trap12Trigger>& d) { d.plain(); }
