#pragma once
#include "game/core/GameEventDispatcher.h"

// The hero is set back for a new run: whoever keeps something of a run lets go of it.
struct NewRunEvent : GameEvent {
    static constexpr const char* TAG = "NewRunEvent";
    NewRunEvent() : GameEvent(TAG) {}
};
