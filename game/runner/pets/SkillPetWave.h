#pragma once
#include "game/runner/skills/SkillObject.h"

// Rolls along the road ahead of the hero, while what is seen of it circles round its way.
class SkillPetWave : public SkillObject {
public:
    float moveSpeed = 80;                        // faster than the hero by so much
    float distance = 600;                        // that it rolls
    float heightOffset = 0, distanceOffset = 0;  // where it sets out, from where it was let go
    Ref<Node> effect;                            // circles, from the top,
    Ref<Node> target;                            // around this node beside it, or else around the origin,
    float radius = 0, rotateSpeed = 0;           // so far from the way; degrees a second

    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<SkillPetWave>& d);

private:
    Vec3 effectPlace() const { return (target ? target->localPosition() : Vec3{}) + Turn::degrees({0, 0, angle}) * Vec3{0, radius, 0}; }
    float curDistance = 0, angle = 0;
};
