#pragma once
#include "game/core/GameEventDispatcher.h"

// The player was granted something in the older menus. What is saved has changed already; their screens show it. Two grants are
// theirs to finish: an open equipment panel claims the rewards, and the skill panel draws.
struct ProgressGrantEvent : GameEvent {
    static constexpr const char* TAG = "ProgressGrantEvent";
    enum Grant { Tools, HeroLevel, SkillLevel, SkillDraw, Equipment } grant;
    explicit ProgressGrantEvent(Grant what) : GameEvent(TAG), grant(what) {}
};
