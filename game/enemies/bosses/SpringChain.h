#pragma once
#include "engine/scene/Component.h"

class PushedBody;

// A part that dangles from a target on a spring, in a gusting wind. It needs a PushedBody on its node.
class SpringChain : public Component {
public:
    Ref<Node> target;
    float springForce = 75, damping = 0.95f;
    float maxDistance = 1, restLength = 0.25f;
    bool autoRestLength = false;    // the distance at the start is the rest length
    bool localOrientation = false;  // its up is the target's
    Vec3 windDirection{0, 1, 0};
    float windOscillationMagnitude = 3, windOscillationFrequency = 3;

    void started() override;
    void frameStep(float dt) override;
    void fixedStep(float dt) override;
    static void describe(Description<SpringChain>& d);

private:
    Vec3 tether();  // pulls it within reach of the target, and returns the way there

    Ref<PushedBody> body;
};
