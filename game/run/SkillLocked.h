#pragma once
#include "game/run/hero/PlayerPart.h"

// On what should run along with the hero on the middle of his way, as the objects of many skills do: it keeps its
// distance ahead of him, and doesn't follow his lane changes.
class SkillLocked : public PlayerPart {
public:
    bool heightLocked = true;  // nor his jumps: it keeps the height `skill_y`
    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<SkillLocked>& d);

private:
    float distance = 0;
};
