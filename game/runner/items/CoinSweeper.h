#pragma once
#include "engine/scene/Component.h"

// Beside the volume of an object that lays its own coins: removes the road's coins where it passes, uncounted. The pet's coin
// skill has one, tagged "Skill", and so has the shower of coins, "RewardCoin".
class CoinSweeper : public Component {
public:
    static bool sweeps(const Node& collider);  // now
    void fixedStep(float dt) override;
    static void describe(Description<CoinSweeper>& d);
};
