#pragma once
#include "engine/scene/Component.h"

// The hero's one-hit kill: the world stands still, the camera turns about him, then a blow sweeps the road.
// The hero's `superSkillStatus` tells its phase. A start while one plays does nothing.
class SuperSkill : public Component {
public:
    static Ref<SuperSkill> self;
    Ref<Node> m_skillTransform;        // what its camera looks at

    void RotateIn(float distance);     // −1: as far as usual
    void RotateInByMech(float distance);
    bool CheckUseSuperSkill() const;   // it may start now
    void Reset();
    bool CheckRotateCamera() const;    // it places the camera
    Point GetCameraPosition() const;
    void created() override { self = this; }
    static void describe(Description<SuperSkill>& d);
};
