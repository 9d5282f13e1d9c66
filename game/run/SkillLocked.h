#pragma once
#include "game/runner/PlayerPart.h"

// Makes its node run along with the hero in the middle of the road, as the objects of many skills do: it keeps its
// distance ahead of him and ignores his lane changes.
class SkillLocked : public PlayerPart {
public:
    bool heightLocked = true;  // It ignores his jumps, too, and stays on the road.
    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<SkillLocked>& d);

private:
    float distance = 0;
};
