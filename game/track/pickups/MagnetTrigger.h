#pragma once
#include "game/track/pickups/Pickup.h"

// A magnet lying on the road. On the layer "Track".
class MagnetTrigger : public Pickup {
public:
    float time = 8;  // seconds for which it works
    static void describe(Description<MagnetTrigger>& d);

protected:
    bool isFor(const Node& collider) const override;
    void taken() override;
};
