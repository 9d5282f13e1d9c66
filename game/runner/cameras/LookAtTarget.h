#pragma once
#include "engine/scene/Component.h"

// Keeps its node turned towards another one, so that a camera's clip needs to give only places.
class LookAtTarget : public Component {
public:
    Ref<Node> target;
    void enabled() override { look(); }
    void animationStep(float) override { look(); }
    static void describe(Description<LookAtTarget>& d);

private:
    void look() { node().lookAt(target->worldPosition()); }
};
