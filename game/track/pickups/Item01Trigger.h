#pragma once
#include "game/track/pickups/ThrownPickup.h"

// A coin that is a thing of its own: a small fruit, or what the fleeing boss loses. Those of roads and enemies: Coins.
class Item01Trigger : public ThrownPickup {
public:
    int amount = 1;

    void Reset() { flight.lie(node().worldPosition()); }  // neither thrown nor pulled
    // Its throw at this moment, see PickupFlight.
    float MoveShift() const { return flight.MoveShift(); }
    float MoveHeight() const { return flight.MoveHeight(); }
    float MoveDistance() const { return flight.MoveDistance(); }
    void GetHeightValue() { flight.solve(arc); }  // after `arc` was changed
    static void describe(Description<Item01Trigger>& d);

protected:
    void taken() override;
};
