#pragma once
#include "game/track/traps/TrapTrigger.h"

// A bar that kills a hero who doesn't jump over it or, if it is a high one, slide under it. Hidden, it becomes a low one again.
class Trap01Trigger : public TrapTrigger {
public:
    bool isHigh = false;
    std::vector<Ref<Node>> lowLook, highLook;  // For a bar that a placer may raise: only the fitting ones are shown.
    Trap01Trigger() : TrapTrigger(Pass::Jumping, Harm::Kill) {}
    void SetHigh(bool flag);
    Pass pass() const override { return isHigh ? Pass::Sliding : Pass::Jumping; }
    void enabled() override { SetHigh(isHigh); }
    void disabled() override { isHigh = false; }
    static void describe(Description<Trap01Trigger>& d);
};
