#pragma once
#include "engine/scene/Component.h"

class PushedBody;

// On the figure that falls in the hero's place: pushes it with his `deathForce` for the first moment.
class RagdollController : public Component {
public:
    Ref<PushedBody> rig;

    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<RagdollController>& d);

private:
    float forceTime = 0;
};
