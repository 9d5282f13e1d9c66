#pragma once
#include "engine/scene/Component.h"

// On a key that opens the seven-day login: lights its badge while the day's reward waits.
class SevenDayBadge : public Component {
public:
    void enabled() override { refresh(); }
    void frameStep(float) override;
    static void describe(Description<SevenDayBadge>& d);

private:
    void refresh();

    bool wasPanelOpen = false;
    long long day = 0;  // that it was last refreshed
};
