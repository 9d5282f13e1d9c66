#include "game/shop/rules/UIBigGiftsManager.h"
#include "game/core/PlayerUtils.h"

static constexpr const char* BOUGHT = "BigGifts.HadBuyBigGifts";  // saved: how often

bool UIBigGiftsManager::CanBuyWarriorGift() { return PlayerUtils::GetInt(BOUGHT) < 1; }
void UIBigGiftsManager::MarkBuyWarriorGift() { PlayerUtils::Save(BOUGHT, PlayerUtils::GetInt(BOUGHT) + 1); }
