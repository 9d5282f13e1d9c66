#pragma once
#include "game/track/traps/TrapTrigger.h"

// A trap that sways from side to side, and hurts.
class Trap11Trigger : public TrapTrigger {
public:
    Trap11Trigger() : TrapTrigger(Pass::Beside, Harm::Wound) {}
    static void describe(Description<Trap11Trigger>& d);
};
