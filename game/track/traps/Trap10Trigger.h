#pragma once
#include "game/track/traps/TrapTrigger.h"

// A low trap: who doesn't jump is hurt.
class Trap10Trigger : public TrapTrigger {
public:
    Trap10Trigger() : TrapTrigger(Pass::Jumping, Harm::Wound) {}
    static void describe(Description<Trap10Trigger>& d);
};
