#include "game/events/login/SevenDayBadge.h"
#include "engine/scene/Description.h"
#include "game/core/GameEvents.h"
#include "game/events/login/SevenDayLoginPanel.h"
#include "game/events/rules/SevenDayLoginManager.h"
#include "game/ui/kit/RedDot.h"
#include <utility>

void SevenDayBadge::created() { GameEventDispatcher::addListener(this, &SevenDayBadge::onNewDay); }
void SevenDayBadge::refresh() {
    const Ref<SevenDayLoginManager> week = SevenDayLoginManager::instance;
    node().componentBelow<RedDot>()->show(week && !week->bIsLoginRewardGotten());
}

// The reward is only taken on the panel, so the saved state needn't be read in every frame.
void SevenDayBadge::frameStep(float) {
    const bool isOpen = SevenDayLoginPanel::isOpen(), wasOpen = std::exchange(wasPanelOpen, isOpen);
    if (wasOpen && !isOpen)
        refresh();
}

void SevenDayBadge::describe(Description<SevenDayBadge>& d) { d.plain(); }
