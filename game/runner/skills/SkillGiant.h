#pragma once
#include "engine/scene/Component.h"
#include "game/runner/skills/SkillInfo.h"

// On the hero: the second hero's skill that makes a giant of her. She is as wide as the road, and keeps to its middle.
class SkillGiant : public Component {
public:
    SkillInfo enemyLevel, obstructLevel;  // on roads with enemies; with obstacles
    float duration = 3;                   // seconds, where she sets out from a stop and returns to it

    void OnStart(float seconds, bool isFollowMan);
    static void describe(Description<SkillGiant>& d);
};
