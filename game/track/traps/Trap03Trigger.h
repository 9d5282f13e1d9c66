#pragma once
#include "game/track/traps/TrapTrigger.h"

// A trap that runs along a path, and hurts.
class Trap03Trigger : public TrapTrigger {
public:
    Trap03Trigger() : TrapTrigger(Pass::Beside, Harm::Wound) {}
    static void describe(Description<Trap03Trigger>& d);
};
