#pragma once
#include "engine/scene/Component.h"

// Beside the volume with which a skill strikes, on the layer "Skill": it kills the road enemies that it meets. By
// its node's tag: "skill_pet_attack" is spent by the first one, and hides its parent; "bullet" passes those that stand.
class SkillTrigger : public Component {
public:
    void volumeEntered(Volume& other) override;
    static void describe(Description<SkillTrigger>& d);
};
