#include "game/sdk/WheelSpins.h"
#include "game/core/PlayerUtils.h"
#include <algorithm>

static constexpr const char* KEY = "LuckyWheelTimes";

int WheelSpins::left() { return PlayerUtils::GetInt(KEY); }
void WheelSpins::set(int spins) { PlayerUtils::Save(KEY, std::max(spins, 0)); }
