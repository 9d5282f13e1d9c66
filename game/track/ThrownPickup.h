#pragma once
#include "engine/scene/Component.h"

// The base of coins and holiday tools: what an enemy drops flies out in an arc before it can be picked up.
class ThrownPickup : public Component {
public:
    virtual void ShowCoinEffect(Point place, bool withHit) = 0;        // from there; withHit: "blood_guai" beside it
    static void describe(Description<ThrownPickup>& d);
};
