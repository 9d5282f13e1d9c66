#pragma once
#include "game/older/levels/BasicLevelItemUI.h"

// A daily level as an entry of the older list. It slides, but shows only what its layout does.
class DailyLevelItemUI : public BasicLevelItemUI {
public:
    static void describe(Description<DailyLevelItemUI>& d);
};
