#pragma once
#include "game/track/pickups/Pickup.h"

// Something that only vanishes, in a big star.
class RecycleTrigger : public Pickup {
public:
    static void describe(Description<RecycleTrigger>& d);

protected:
    void taken() override;
};
