#pragma once
#include "game/core/GameEventDispatcher.h"

// The endless run has reached enemies: from now on a swipe strikes instead of steering.
struct AmbushEvent : GameEvent {
    static constexpr const char* TAG = "AmbushEvent";
    AmbushEvent() : GameEvent(TAG) {}
};
