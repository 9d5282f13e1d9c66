#pragma once
#include "game/runner/skills/SkillObject.h"

// A row of shots that rushes ahead and fans out. Its children are the shots, copies of `effect`; each is spent by the
// first enemy that it hits (see SkillTrigger).
class SkillPetAttack : public SkillObject {
public:
    Ref<Node> effect;                                 // the first shot
    int column = 1;                                   // shots in the row
    float moveSpeed = 200;                            // faster than the hero by so much
    float separateDistance = 100, maxDistance = 500;  // of its way: it has its full width; it is gone
    float levelInterval = 12;                         // between two shots, at full width
    int skillCount = 1;                               // rows of one play,
    float interval = 0;                               // so many seconds apart

    SkillVolley volley(SkillVolley) const override { return {skillCount, interval}; }
    void created() override;
    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<SkillPetAttack>& d);

private:
    float curDistance = 0;
};
