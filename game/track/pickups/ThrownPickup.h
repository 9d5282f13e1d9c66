#pragma once
#include "game/track/pickups/DrawnPickup.h"

// The base of what enemies lose besides coins. It flies out in an arc and comes to the hero; lying on the
// road it waits for him or the magnet. On the layer "Track". The pet's coin skill and a shower of coins
// sweep it away.
class ThrownPickup : public DrawnPickup {
public:
    SideFloatValue magnetRange{-10, 120};
    PickupThrow arc;
    void ShowCoinEffect(Point place, bool withHit);  // from where it is; withHit: "blood_guai" at that place
    void frameStep(float dt) override;
    void volumeEntered(Volume& other) override;
    static void describe(Description<ThrownPickup>& d);

protected:
    virtual void taken() = 0;
    bool isDrawn(float ahead, PickupPull& by) const override;

private:
    void leave();
};
