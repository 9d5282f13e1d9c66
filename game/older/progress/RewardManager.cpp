#include "game/older/progress/RewardManager.h"
#include "engine/base/Text.h"
#include "game/core/PlayerUtils.h"

static std::string keyOf(int roleId, int rewardId) { return textOf("hasgetAward{}_{}", roleId, rewardId); }
bool RewardManager::HasGetReward(int roleId, int rewardId) { return ScrambledPreferences::GetInt(keyOf(roleId, rewardId)) == 1; }
void RewardManager::setHasGetReward(int roleId, int rewardId) { ScrambledPreferences::Save(keyOf(roleId, rewardId), 1); }
