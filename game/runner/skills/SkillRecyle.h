#pragma once
#include "game/runner/skills/SkillControl.h"
#include "game/runner/skills/SkillObject.h"

// A shock wave. The object stays where it was let go; its blow, with all that hangs below that, travels ahead,
// strikes on a little and is gone. The camera steps aside while it lasts.
class SkillRecyle : public SkillObject {
public:
    Ref<Node> skillCollider;   // the blow
    SkillRecycleObj settings;  // from its row of the skill table

    void PlayParticles();
    void enabled() override;
    void disabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<SkillRecyle>& d);

private:
    float curTime = 0;
};
