#pragma once
#include "engine/scene/Component.h"
#include "game/runner/items/PickupFlight.h"

// The base of pickups that lie still until something draws them to the hero.
class DrawnPickup : public Component {
public:
    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<DrawnPickup>& d);

protected:
    virtual bool isDrawn(float ahead, PickupPull& by) const = 0;  // now, at this distance ahead of him
    PickupFlight flight;
};
