#pragma once
#include "game/track/traps/TrapTrigger.h"

// A high trap, which kills a hero who doesn't slide.
class Trap09Trigger : public TrapTrigger {
public:
    Trap09Trigger() : TrapTrigger(Pass::Sliding, Harm::Kill) {}
    static void describe(Description<Trap09Trigger>& d);
};
