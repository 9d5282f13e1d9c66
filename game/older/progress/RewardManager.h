#pragma once

// Remembers for good which equipment rewards were claimed.
struct RewardManager {
    static bool HasGetReward(int roleId, int rewardId);  // roleId: the hero's item
    static void setHasGetReward(int roleId, int rewardId);
};
