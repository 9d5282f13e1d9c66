#pragma once
#include "game/track/traps/TrapTrigger.h"

// A high trap, which hurts a hero who doesn't slide.
class Trap02Trigger : public TrapTrigger {
public:
    Trap02Trigger() : TrapTrigger(Pass::Sliding, Harm::Wound) {}
    static void describe(Description<Trap02Trigger>& d);
};
