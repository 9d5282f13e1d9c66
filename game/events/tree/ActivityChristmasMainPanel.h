#pragma once
#include "game/core/Callback.h"
#include "game/ui/GameScreen.h"

// The money tree. The callback runs when it closes.
class ActivityChristmasMainPanel : public GameScreen<ActivityChristmasMainPanel> {
public:
    static constexpr const char* Name = "ActivityChristmasMainPanel";

    static void Show(const CallBack_Void& callback) {
        if (!open())
            callback();
    }
    static void describe(Description<ActivityChristmasMainPanel>& d);
};
