#pragma once
#include "game/track/traps/TrapTrigger.h"

// A trap that stands in a lane, and kills.
class Trap05Trigger : public TrapTrigger {
public:
    Trap05Trigger() : TrapTrigger(Pass::Beside, Harm::Kill) {}
    static void describe(Description<Trap05Trigger>& d);
};
