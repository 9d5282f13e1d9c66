#pragma once
#include "game/track/traps/TrapTrigger.h"

// A trap that stands in a lane, and hurts.
class Trap04Trigger : public TrapTrigger {
public:
    Trap04Trigger() : TrapTrigger(Pass::Beside, Harm::Wound) {}
    static void describe(Description<Trap04Trigger>& d);
};
