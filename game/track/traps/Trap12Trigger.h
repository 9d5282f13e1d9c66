#pragma once
#include "game/track/traps/TrapTrigger.h"

// Looks like a trap, but is harmless.
class Trap12Trigger : public TrapTrigger {
public:
    Trap12Trigger() : TrapTrigger(Pass::Anyhow, Harm::Wound) {}
    static void describe(Description<Trap12Trigger>& d);
};
