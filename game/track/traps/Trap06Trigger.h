#pragma once
#include "game/track/traps/TrapTrigger.h"

// A trap that comes down into a lane, and kills.
class Trap06Trigger : public TrapTrigger {
public:
    Trap06Trigger() : TrapTrigger(Pass::Beside, Harm::Kill) {}
    static void describe(Description<Trap06Trigger>& d);
};
