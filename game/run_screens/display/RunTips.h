#pragma once
#include <string>

// What the keys of a run answer when they refuse.
struct RunTips {
    static constexpr const char* PROP_REFUSED = "道具暂时不可用";
    static constexpr const char* PROP_WAITS = "道具正在冷却中";
    static constexpr const char* SKILL_REFUSED = "技能暂时不可用";
    static constexpr const char* SKILL_WAITS = "技能恢复中";

    static void show(const std::string& text);  // briefly and behind the hero: a usual tip would hide the road
};
