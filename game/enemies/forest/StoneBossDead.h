#pragma once
#include "engine/scene/Component.h"

// On the effect that the stone boss leaves: after a while it goes, with the pooled object that holds it.
class StoneBossDead : public Component {
public:
    void enabled() override { shownFor = 0; }
    void animationStep(float dt) override;
    static void describe(Description<StoneBossDead>& d);

private:
    float shownFor = 0;
};
