#pragma once
#include "game/track/traps/TrapTrigger.h"

// A low trap, which hurts a hero who doesn't jump.
class Trap10Trigger : public TrapTrigger {
public:
    Trap10Trigger() : TrapTrigger(Pass::Jumping, Harm::Wound) {}
    static void describe(Description<Trap10Trigger>& d);
};
