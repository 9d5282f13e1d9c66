#pragma once
#include "game/track/Hazard.h"

// The base of the traps. They differ in how the hero gets by and in what happens when he doesn't. Unlike an obstacle, a trap
// leaves a shielded or blinking hero alone, and his shield whole. On the layer "Track"; each entry of his body is judged once.
class TrapTrigger : public Hazard {
public:
    enum class Harm { Wound, Kill };
    explicit TrapTrigger(Pass way = Pass::Beside, Harm harm = Harm::Wound) : way(way), harm(harm) {}
    Pass pass() const override { return way; }
    void volumeEntered(Volume& other) override;
    static void describe(Description<TrapTrigger>& d);

private:
    bool spares() const;
    const Pass way;
    const Harm harm;
};
