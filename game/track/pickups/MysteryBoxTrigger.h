#pragma once
#include "game/track/pickups/Pickup.h"

// Gives the hero what its carrier stands for: by the carrier's tag a scroll, a rune stone or the edition's own find, by its
// name the melon or the gift balloon. Any other carrier only sparkles.
// The carrier is the trigger's own node if that comes from the pool, otherwise its parent.
class MysteryBoxTrigger : public Pickup {
public:
    static void describe(Description<MysteryBoxTrigger>& d);

protected:
    bool isFor(const Node& collider) const override;
    void taken() override;
    Node& thing() const override;

private:
    static void takeBalloon();
};
