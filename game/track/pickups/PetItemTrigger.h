#pragma once
#include "game/track/pickups/Pickup.h"

// A pet to try: the hero's own, or the first one, runs along from here on, as it will look at its next stage,
// and shows its skill at once. The first one of a level with an `animationId` leaves that to the player.
class PetItemTrigger : public Pickup {
public:
    int animationId = -1;  // set by the code that lays it; below 0: it teaches nothing
    static void describe(Description<PetItemTrigger>& d);

protected:
    void taken() override;
};
