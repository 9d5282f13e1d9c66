#pragma once
#include "game/track/traps/TrapTrigger.h"

// A trap that swings into the way, and hurts.
class Trap07Trigger : public TrapTrigger {
public:
    Trap07Trigger() : TrapTrigger(Pass::Beside, Harm::Wound) {}
    static void describe(Description<Trap07Trigger>& d);
};
