#pragma once
#include "game/track/Hazard.h"

// The base of all traps: who touches one is hurt, or killed at once. Spared are the dead, the transformed, the
// protected, who blinks after a hit, and who passes the trap the right way.
class TrapTrigger : public Hazard {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<TrapTrigger>& d);
protected:
    static bool passedBy(Pass pass);                   // the hero makes that move now
    static void wound();
    static void kill();
    virtual void hit() { wound(); }
};

// To slide below.
class Trap02Trigger : public TrapTrigger {
public:
    Pass pass() const override { return Pass::Sliding; }
    static void describe(Description<Trap02Trigger>& d);
};
// To go round.
class Trap07Trigger : public TrapTrigger {
public:
    static void describe(Description<Trap07Trigger>& d);
};
// To jump over.
class Trap10Trigger : public TrapTrigger {
public:
    Pass pass() const override { return Pass::Jumping; }
    static void describe(Description<Trap10Trigger>& d);
};
