#pragma once
#include "game/track/DeadTrigger.h"

// A low trap: who doesn't jump is hurt.
class Trap10Trigger : public DeadTrigger {
public:
    Pass pass() const override { return Pass::Jumping; }
    static void describe(Description<Trap10Trigger>& d);
protected:
    bool passed() const override;
};
