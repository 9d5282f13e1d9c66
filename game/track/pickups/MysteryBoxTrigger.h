#pragma once
#include "game/track/pickups/Pickup.h"

// What it gives the hero, the thing that carries it tells: by its tag a scroll, a rune stone or the
// edition's own find, by its name fruit or the gift balloon. Anything else only sparkles.
class MysteryBoxTrigger : public Pickup {
public:
    static void describe(Description<MysteryBoxTrigger>& d);

protected:
    bool isFor(const Node& collider) const override;
    void taken() override;

private:
    static void takeBalloon();
};
