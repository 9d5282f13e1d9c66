#pragma once
#include "game/track/pickups/Pickup.h"

// Makes a giant of the hero, whom nothing stops. It sits on a child of the pickup, which goes back to the pool.
class ChangeItemTrigger : public Pickup {
public:
    float shift = 0, height = 0, distance = 0;  // of the camera, from its usual place
    float duration = 6;                         // seconds
    float playerSpeed = 200, playerHeight = 0;  // how fast he runs; how high his figure stands
    float multiple = 4;                         // times his size
    Vec3 lookPointLocalPosition{9, 22, -8};     // what the camera follows

    static void describe(Description<ChangeItemTrigger>& d);

protected:
    void taken() override;
    void leave() override;
};
