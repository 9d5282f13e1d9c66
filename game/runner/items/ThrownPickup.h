#pragma once
#include "game/runner/items/DrawnPickup.h"

// The base of what enemies lose besides coins. It flies out in an arc and comes to the hero; lying on the
// road it waits for him or the magnet. On the layer "Track". The pet's coin skill and a shower of coins
// sweep it away.
class ThrownPickup : public DrawnPickup {
public:
    int amount = 1;  // coins or tools that it brings
    SideFloatValue magnetRange{-10, 120};
    PickupThrow arc;
    void ShowCoinEffect(Point place, bool withHit);       // from where it is; withHit: "blood_guai" at that place
    void Reset() { flight.lie(node().worldPosition()); }  // neither thrown nor pulled
    // Its throw at this moment, see PickupFlight.
    float MoveShift() const { return flight.MoveShift(); }
    float MoveHeight() const { return flight.MoveHeight(); }
    float MoveDistance() const { return flight.MoveDistance(); }
    void GetHeightValue() { flight.solve(arc); }  // after `arc` was changed
    void frameStep(float dt) override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<ThrownPickup>& d);

protected:
    virtual void taken() = 0;
    bool isDrawn(float ahead, PickupPull& by) const override;

private:
    void leave();
};
