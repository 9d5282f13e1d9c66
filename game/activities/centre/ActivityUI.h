#pragma once
#include "game/ui/GameScreen.h"

// The activity centre.
class ActivityUI : public GameScreen<ActivityUI> {
public:
    static constexpr const char* Name = "ActivityUI";

    static void describe(Description<ActivityUI>& d);
};
