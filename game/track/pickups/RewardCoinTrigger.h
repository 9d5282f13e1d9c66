#pragma once
#include "game/track/pickups/Pickup.h"

// Sets free a shower of coins ahead of the hero: the pool's "RewardCoin". On the layer "Track".
class RewardCoinTrigger : public Pickup {
public:
    static void describe(Description<RewardCoinTrigger>& d);

protected:
    bool isFor(const Node& collider) const override;
    void taken() override;
    void leave() override;
};
