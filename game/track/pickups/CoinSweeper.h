#pragma once
#include "engine/scene/Component.h"

// Beside the volume of what lays its own coins: those of the road vanish where it passes, and count for
// nobody. The pet's coin skill has one, tagged "Skill", and so has the shower of coins, "RewardCoin".
class CoinSweeper : public Component {
public:
    static bool sweeps(const Node& collider);  // now
    void fixedStep(float dt) override;
    static void describe(Description<CoinSweeper>& d);
};
