#pragma once
#include "engine/scene/Component.h"

// For effects from the pool: returns its node there when the longest of its particle systems has ended.
class BloodEffect : public Component {
public:
    void created() override;
    void enabled() override { curTime = 0; }
    void animationStep(float dt) override;
    static void describe(Description<BloodEffect>& d);

private:
    float maxDuration = 0, curTime = 0;
};
