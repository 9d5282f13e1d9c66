#pragma once
#include "game/core/GameEvents.h"

enum class BossQTEState { Perfect, Great, Failed };

// A tap target is done. Each one sends this exactly once.
struct QTEResultEvent : GameEvent {
    static constexpr const char* TAG = "QTEResultEvent";
    BossQTEState state;
    explicit QTEResultEvent(BossQTEState state) : GameEvent(TAG), state(state) {}
};
