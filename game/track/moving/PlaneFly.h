#pragma once
#include "engine/scene/Component.h"

// A toy plane that stands on the road and takes off before the hero (PlaneFlyTrigger). Shown anew, it stands where it stood.
class PlaneFly : public Component {
public:
    Ref<Node> endTrans;  // that way it flies; beside the plane, not on it
    float speed = 100;
    void OnStartFly();
    void created() override;
    void enabled() override;
    void fixedStep(float dt) override;
    static void describe(Description<PlaneFly>& d);

private:
    Vec3 startPos;
    Turn startRotate;
    bool isPlaneFly = false;
};
