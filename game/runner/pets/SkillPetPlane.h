#pragma once
#include "game/runner/skills/SkillObject.h"

// Comes in high above the hero, swoops down ahead of him and flies on along the road. Distances count from
// the hero; where there is none, from where it was let go.
class SkillPetPlane : public SkillObject {
public:
    float moveSpeed = 120;                             // faster than the hero by so much
    float height = 50;                                 // at which it comes in
    float fallHeight = -40;                            // of the swoop; below 0
    float gravity = 150;                               // that brakes the swoop
    float activeDis = 0, fallDis = 20, exitDis = 300;  // ahead: it appears, swoops, is gone

    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<SkillPetPlane>& d);

private:
    float sunkAt(float seconds) const;  // of the swoop
    Point initPosition;
    float state = 1;  // 1: it flies along the world's z; −1: against it
    float fallTime = 0;
};
