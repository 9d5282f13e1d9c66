#pragma once
#include "engine/scene/Component.h"

// Scales the size and life of the particles on its node whenever another node's scale changes. Changes multiply.
class ParticleFixScale : public Component {
public:
    float oriScaleValue = 1;

    void started() override { lastScale = {oriScaleValue, oriScaleValue, oriScaleValue}; }
    void frameStep(float dt) override;
    static void describe(Description<ParticleFixScale>& d);

private:
    Vec3 lastScale;
    Ref<Node> FollowScale;
};
