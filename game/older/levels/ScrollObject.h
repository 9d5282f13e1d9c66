#pragma once
#include "engine/scene/Component.h"

// Follows vertical drags of its touch area with an eased motion, from 0 down to −maxHight.
class ScrollObject : public Component {
public:
    void OnDrag(Vec2 alt);

    void enabled() override { targetPos = {}; }
    void frameStep(float dt) override;
    static void describe(Description<ScrollObject>& d);

private:
    Vec3 targetPos;
    float maxHight = 0, dragSpeed = 1, moveSpeed = 10;
};
