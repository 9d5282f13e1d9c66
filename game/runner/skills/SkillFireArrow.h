#pragma once
#include "engine/scene/Component.h"
#include "game/runner/skills/SkillControl.h"

// On the hero: how the first hero's burning arrows fly. Other rockets have that in their row of the skill table.
class SkillFireArrow : public Component {
public:
    SkillFireArrowObject rockets;
    static void describe(Description<SkillFireArrow>& d);
};
