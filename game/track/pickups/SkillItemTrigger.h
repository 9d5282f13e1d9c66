#pragma once
#include "game/track/pickups/SkillPickup.h"

// A skill that lies on the road. It ends the one that plays. Only the first of a level has its close-up.
class SkillItemTrigger : public SkillPickup {
public:
    int skillType = 0;  // its row in the skill table
    void ReleaseSkill() override;
    static void describe(Description<SkillItemTrigger>& d);

protected:
    bool isFor(const Node&) const override;
    void taken() override;
};
