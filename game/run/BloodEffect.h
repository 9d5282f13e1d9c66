#pragma once
#include "engine/scene/Component.h"

// On effects that the pool lends: gives its node back when its particles have had their time.
class BloodEffect : public Component {
public:
    void created() override;
    void enabled() override { curTime = 0; }
    void frameStep(float dt) override;
    static void describe(Description<BloodEffect>& d);

private:
    float maxDuration = 0, curTime = 0;
};
