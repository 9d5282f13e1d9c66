#pragma once
#include "engine/scene/Component.h"

// The base of everything on the road that hurts the hero. `pass` lets the autoplayer and the tests steer him past it. The plain
// class does no harm: it marks the ground that a moving trap sweeps, or where something is about to land.
class Hazard : public Component {
public:
    enum class Pass { Beside, Jumping, Sliding, Anyhow };
    virtual Pass pass() const { return Pass::Beside; }
    static void wound();  // costs him a hit point unless something protects him; with the last one he dies
    static void describe(Description<Hazard>& d);

protected:
    static bool heroStepsOver();  // he is a giant or in a rush, and can't jump
    // If the striker is strong enough, this obstacle flies off or breaks. A pet's shot is used up by it.
    void knockAway(Node& striker) const;
    void crash() const;  // wounds the hero, who has run into this obstacle, and wrecks it
};
