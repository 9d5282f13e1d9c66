#pragma once
#include <string>

// What the buttons of a run say when they refuse.
struct RunTips {
    static constexpr const char* PROP_REFUSED = "道具暂时不可用";
    static constexpr const char* PROP_COOLING_DOWN = "道具正在冷却中";
    static constexpr const char* SKILL_REFUSED = "技能暂时不可用";
    static constexpr const char* SKILL_COOLING_DOWN = "技能恢复中";

    static void show(const std::string& text);  // briefly, and low on the screen: a usual tip would hide the road
};
