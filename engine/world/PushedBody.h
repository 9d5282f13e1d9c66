#pragma once
#include "engine/scene/Component.h"

// A simple thrown body with forces, drag and gravity, which comes to rest on solids.
class PushedBody : public Component {
public:
    Vec3 velocity;
    float damping = 0.5f;  // share of the velocity lost in a second
    float gravity = 300;
    float radius = 2;     // rests so far above the ground
    float bounce = 0.3f;  // share of the falling speed kept when it hits the ground

    void push(Vec3 acceleration) { pushed = pushed + acceleration; }  // for this step
    void enabled() override { velocity = pushed = {}; }
    void fixedStep(float dt) override;
    static void describe(Description<PushedBody>& d);

private:
    Vec3 pushed;
};
