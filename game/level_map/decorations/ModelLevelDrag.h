#pragma once
#include "engine/scene/Component.h"

// Lets a layer follow the finger that drags the touch area on this node, softly and only up and down.
// It comes back when it was pulled above 0 or below −maxHight.
class ModelLevelDrag : public Component {
public:
    float dragSpeed = 1, moveSpeed = 5, maxHight = 0;
    Ref<Node> changeObj;  // the layer

    void OnDrag(Vec2 alt) { targetPos.y += alt.y * dragSpeed; }
    void enabled() override { targetPos = {}; }
    void frameStep(float dt) override;
    static void describe(Description<ModelLevelDrag>& d);

private:
    Vec3 targetPos;
};
