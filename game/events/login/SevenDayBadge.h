#pragma once
#include "engine/scene/Component.h"
struct NewDayEvent;

// On a key that opens the seven-day login: lights its badge while the day's reward waits.
class SevenDayBadge : public Component {
public:
    void created() override;
    void enabled() override { refresh(); }
    void frameStep(float) override;
    static void describe(Description<SevenDayBadge>& d);

private:
    void onNewDay(NewDayEvent&) { refresh(); }
    void refresh();

    bool wasPanelOpen = false;
};
