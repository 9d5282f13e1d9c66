#pragma once
#include "engine/scene/Component.h"

// The base of what hurts the hero on the road: tells whoever steers him how to get by. By itself it does nothing else: so it
// marks the ground that a moving trap sweeps, or where something is about to land.
class Hazard : public Component {
public:
    enum class Pass { Beside, Jumping, Sliding, Anyhow };
    virtual Pass pass() const { return Pass::Beside; }
    static void wound();  // costs him a hit point, if nothing protects him; at none he dies
    static void describe(Description<Hazard>& d);

protected:
    static bool heroStepsOver();  // a giant, or in a rush: he couldn't jump, and needn't
    // What strikes here can throw obstacles aside: this one flies or breaks, if it can. A pet's blow is spent by it.
    void knockAway(Node& striker) const;
    void crash() const;  // wounds the hero, who has run into this obstacle, and wrecks it
};
