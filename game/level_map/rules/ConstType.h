#pragma once
#include "engine/base/Current.h"
#include "game/core/GameDataManager.h"

// What the level screens remember from one run to the next.
struct ConstType : Current<ConstType> {
    static constexpr GameChannel gameChannel = GameChannel::HOLLIN_SPECIAL;  // the edition that has levels of its own
    static constexpr int activityId = 2;
    int Last_Enter_Type = -1;  // Game_Level_Type of the level started last: the edition's page opens on that tab
};
