#pragma once
#include "game/track/traps/TrapTrigger.h"

// A high trap: who doesn't slide is hurt.
class Trap02Trigger : public TrapTrigger {
public:
    Trap02Trigger() : TrapTrigger(Pass::Sliding, Harm::Wound) {}
    static void describe(Description<Trap02Trigger>& d);
};
