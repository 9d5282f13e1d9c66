#pragma once
#include "game/events/rules/Hollin_ReadDatas.h"
#include "game/events/rules/NewYearActivityManager.h"
#include "game/events/rules/UIDataSever.h"

// Data of the seasonal activities, made after the level map; each is reached by its own name. The money
// tree stands in the boot scene.
struct EventRules {
    NewYearActivityManager boss;
    Hollin_ReadDatas partner;
    UIDataSever anniversary;
};
