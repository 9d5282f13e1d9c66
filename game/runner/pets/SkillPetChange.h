#pragma once
#include "engine/scene/Component.h"
#include "game/runner/skills/SkillInfo.h"

// On the hero: the mammoth's skill, which makes a giant of him. Unlike the other giant he may still change lanes.
class SkillPetChange : public Component {
public:
    SkillInfo enemyLevel, giant;  // on roads with enemies; elsewhere
    float duration = 3;           // seconds, where he sets out from a stop and returns to it

    void OnStart(float seconds);
    static void describe(Description<SkillPetChange>& d);
};
