#include "game/events/login/SevenDayBadge.h"
#include "engine/base/Clock.h"
#include "engine/scene/Description.h"
#include "game/events/login/SevenDayLoginPanel.h"
#include "game/events/rules/SevenDayLoginManager.h"
#include "game/ui/kit/RedDot.h"
#include <utility>

void SevenDayBadge::refresh() {
    const Ref<SevenDayLoginManager> week = SevenDayLoginManager::instance;
    if (week)
        week->ResetData();
    day = Clock::now().date().ticks;
    node().componentBelow<RedDot>()->show(week && !week->bIsLoginRewardGotten());
}

// The reward is only taken on the panel, and the next one comes at midnight, so the saved state needn't be read in every frame.
void SevenDayBadge::frameStep(float) {
    const bool isOpen = SevenDayLoginPanel::isOpen(), wasOpen = std::exchange(wasPanelOpen, isOpen);
    if (!isOpen && (wasOpen || Clock::now().date().ticks != day))
        refresh();
}

void SevenDayBadge::describe(Description<SevenDayBadge>& d) { d.plain(); }
