#include "game/core/GameUtil.h"
#include "game/core/PlayerUtils.h"

bool GameUtil::isFirstEnterPage(const std::string& page) { return PlayerUtils::GetInt("enter_" + page) == 0; }
void GameUtil::SaveEnterPage(const std::string& page) { PlayerUtils::Save("enter_" + page, 1); }
