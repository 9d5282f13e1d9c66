#pragma once
#include "game/track/pickups/Pickup.h"

// A treasure. Finding one counts for the day, too, until the day's count is full.
class TreasureTrigger : public Pickup {
public:
    std::string treasureId = "4000";
    static void describe(Description<TreasureTrigger>& d);

protected:
    void taken() override;
};
