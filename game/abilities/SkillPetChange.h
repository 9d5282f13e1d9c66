#pragma once
#include "engine/scene/Component.h"

// The pet's skill that makes the hero a giant.
class SkillPetChange : public Component {
public:
    float duration = 8;                // where the level sets it
    void OnStart(float duration);
    static void describe(Description<SkillPetChange>& d);
};
